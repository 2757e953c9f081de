export interface PdfViewProps {
  /** A file of the device, or an address of the web that needs no session. */
  uri: string
  /** Of the pages, which lie in the middle of wider places. */
  maxWidth: number
  onLoaded: () => void
  onFailed: () => void
}
