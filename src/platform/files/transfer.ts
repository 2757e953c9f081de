/** How long a file may take on its way, whoever carries it. */
export const LONGEST_TRANSFER = 180_000

/** Loads a file, unless it takes too long: then the loading is given up, and fails. */
export async function transfer<File>(load: (signal: AbortSignal) => Promise<File>): Promise<File> {
  const patience = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      patience.abort()
      reject(new Error('The file has taken too long')) // not everything that loads one can be given up
    }, LONGEST_TRANSFER)
  })
  return Promise.race([load(patience.signal), end]).finally(() => clearTimeout(timer))
}
