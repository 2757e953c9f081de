export interface Share {
  isAvailable(): Promise<boolean>
  /** Hands a file of the device to the system's share sheet; resolves when the sheet is done. */
  shareFile(uri: string, mediaType?: string): Promise<void>
}
