export interface SecureStorageOptions {
  /** Separates namespaces: the same key holds another value in each. The default one has no name. */
  service?: string
}

/** The device's keychain: small texts that nobody else on the device can read. */
export interface SecureStorage {
  /** Why nothing can be kept here, and so nobody can sign in. A phone has no reason to say so. */
  readonly problem?: string
  /** Whether others write here, too, as the tabs of a browser do. A phone has only one app. */
  readonly isShared?: boolean
  getItem(key: string, options?: SecureStorageOptions): Promise<string | null>
  setItem(key: string, value: string, options?: SecureStorageOptions): Promise<void>
  deleteItem(key: string, options?: SecureStorageOptions): Promise<void>
}
