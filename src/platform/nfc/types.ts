export interface NfcTag {
  /** In hexadecimal digits. */
  id: string
  /** What the tag speaks, by the system's names. */
  technologies: string[]
}

export interface Nfc {
  isSupported(): Promise<boolean>
  /** Waits until a card, a passport or the like is held to the phone. Rejects when NFC is off or the reading ends. */
  readTag(): Promise<NfcTag>
  stopReading(): Promise<void>
}
