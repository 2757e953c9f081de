/** How long a file may take on its way, whoever carries it. */
export const LONGEST_TRANSFER = 180_000

/** Loads a file, unless it takes too long: then the loading is given up, and fails. */
export async function transfer<File>(load: (signal: AbortSignal) => Promise<File>): Promise<File> {
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), LONGEST_TRANSFER)
  return load(patience.signal).finally(() => clearTimeout(timer))
}
