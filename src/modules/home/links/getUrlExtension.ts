/** The kind of file that an address names, "pdf" or "tar.gz", for analytics. Everything after the last slash counts. */
export function getUrlExtension(url: string): string | undefined {
  const [, ...pieces] = url.slice(url.lastIndexOf('/') + 1).split('.')
  return pieces.length > 0 ? pieces.slice(-2).join('.') : undefined
}
