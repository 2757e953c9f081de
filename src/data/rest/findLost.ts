import { apiClient } from './apiClient'
import { recordsOf } from './recordsOf'
import { isSameValue, namesOf } from './TrackedAttributes'

/** How a new record is found on the platform after its answer was lost: by what was sent. */
export interface Trace<Attributes extends object> {
  /** The query for a list that would hold it. */
  readonly query?: object
  /** What it is known by there: attributes that the platform keeps just as they were sent. */
  readonly shown: Partial<Attributes>
}

/** How far the clocks of phone and platform may be apart. */
const CLOCK_TOLERANCE = 120_000

const isSince = (moment: number, createdAt: unknown) =>
  typeof createdAt !== 'string' || !(Date.parse(createdAt) < moment - CLOCK_TOLERANCE)

/**
 * Made before a new record is sent, it finds that record afterwards. Equal ones, such as two pictures of one name, are told
 * apart by the ids that were known before; where none were, by the time of their creation.
 */
export function createFinder<Attributes extends object>(
  path: string,
  { query, shown }: Trace<Attributes>,
  knownIds: readonly unknown[],
): () => Promise<Partial<Attributes> | undefined> {
  const sentAt = Date.now()
  return async () => {
    const listed = recordsOf(await apiClient().get<Partial<Attributes>[]>(path, query))
    return listed.find(record => {
      const isNew =
        knownIds.length > 0
          ? !knownIds.includes(Reflect.get(record, 'id'))
          : isSince(sentAt, Reflect.get(record, 'created_at'))
      return isNew && namesOf(shown).every(name => isSameValue(record[name], shown[name]))
    })
  }
}

/** The record as its list shows it, if that is how the change would have it. */
export async function findChanged<Attributes extends object>(
  path: string,
  { query }: Trace<Attributes>,
  id: unknown,
  changes: Partial<Attributes>,
): Promise<Partial<Attributes> | undefined> {
  const listed = recordsOf(await apiClient().get<Partial<Attributes>[]>(path, query))
  const record = listed.find(other => Reflect.get(other, 'id') === id)
  return record && namesOf(changes).every(name => isSameValue(record[name], changes[name]))
    ? record
    : undefined
}
