/** What the app's page in the store says. */
export interface StoreVersion {
  /** The version that the store offers, or null where it names none. Rejects when the store can't be asked. */
  getLatest(): Promise<string | null>
}
