export interface StoredCookie {
  name: string
  value: string
}

/**
 * The device's own cookie store. Requests that ask for it and web views share it; everything else sends the
 * session that the app keeps itself.
 */
export interface Cookies {
  /** The cookies that a request to the address carries, by name. */
  getAll(address: string): Promise<Record<string, StoredCookie>>
  /** Has requests and pages of the address's origin carry these cookies: "name=value" each, with their attributes. */
  put(address: string, cookies: readonly string[]): Promise<void>
  /** Forgets the cookies of all addresses. */
  clear(): Promise<void>
  /** What a request must carry by hand: nothing where the device adds its cookies by itself. */
  getTextToSend(address: string): Promise<string | null>
  /** Takes in what an answer set, where the device doesn't do so by itself. */
  keep(address: string, setCookie: string): Promise<void>
}
