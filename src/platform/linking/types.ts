/** Addresses that leave the app or come into it. */
export interface Linking {
  /** What the app's own addresses begin with, "quorvelle" in a release. */
  scheme: string
  /** An address of the app's own scheme: "quorvelle://inbox" for "inbox". */
  createAddress(path: string): string
  /**
   * Opens an address outside the app, or in it when it is one of its own. Only web pages, mail, phone numbers and
   * the app itself: addresses come from what others wrote. False when it was refused or nothing can open it.
   */
  open(address: string): Promise<boolean>
  /** The same, but a web page lies over the app, and closing it leads back here. */
  openPage(address: string): Promise<boolean>
  /** Shows a place in the app for maps, found by its name or postal address. False when there is no such app. */
  openMap(place: string): Promise<boolean>
  /** The app's page in the system settings. */
  openSettings(): Promise<void>
  /** The link that the app was opened with. */
  getInitialAddress(): Promise<string | null>
  /** The same, for whoever follows it: it is handed out once. */
  takeInitialAddress(): Promise<string | null>
  /** Told of every later link into the app; the result ends the listening. */
  onAddress(listener: (address: string) => void): () => void
}
