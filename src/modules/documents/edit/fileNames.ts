/** ".pdf" is an extension, and so is all that follows the last dot: it tells phones what the file is. */
export function splitFileName(name: string): { fileName: string; fileExtension: string } {
  const dot = name.lastIndexOf('.')
  if (dot < 0) return { fileName: name, fileExtension: '' }
  return { fileName: name.slice(0, dot), fileExtension: name.slice(dot) }
}

/** What a file of the device is called, for one that was picked without a name. */
export const nameInAddress = (uri: string) => decodeName(uri.slice(uri.search(/[^/#]*$/)))

function decodeName(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text // a name with a "%" of its own
  }
}
