import { createdRecords } from '@/data/rest'

interface ListedFile {
  id: number
  filename: string | null
}

/**
 * Whether uploads of these names have arrived, given the files that are new in their list. These stand for the uploads
 * from then on: another one of the same name, whose answer was lost, has to be a file of its own.
 */
export function claimFiles(list: string, names: readonly string[], newFiles: readonly ListedFile[]): boolean {
  const free = newFiles.filter(({ id }) => !createdRecords().has(list, id))
  const own = names.map(name => {
    const at = free.findLastIndex(({ filename }) => filename === name)
    return at < 0 ? undefined : free.splice(at, 1)[0]
  })
  if (own.includes(undefined)) return false
  for (const file of own) createdRecords().add(list, file?.id)
  return true
}
