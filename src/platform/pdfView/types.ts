export interface PdfViewProps {
  /** A file of the device, or an address of the web that needs no session. */
  uri: string
  onLoaded: () => void
  onFailed: () => void
}
