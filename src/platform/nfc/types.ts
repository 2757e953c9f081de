export interface Nfc {
  isSupported(): Promise<boolean>
}
