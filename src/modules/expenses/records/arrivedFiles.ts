import type { LocalAttachment } from '@/data/stores/files'

interface Stored {
  id?: number
  name: string | null
}

/** Of the files that a request has carried, those that the platform has stored since. Two may have one name. */
export function arrivedFiles(
  sent: readonly LocalAttachment[],
  stored: readonly Stored[],
  knownIds: readonly unknown[],
): LocalAttachment[] {
  const added = stored.filter(({ id }) => !knownIds.includes(id)).map(({ name }) => name)
  return sent.filter(({ name }) => {
    const place = added.indexOf(name)
    if (place >= 0) added.splice(place, 1)
    return place >= 0
  })
}
