import { createSingleton } from '@/core/state'
import { isSince } from '@/data/http'

import { apiClient } from './apiClient'
import { recordsOf } from './recordsOf'
import { isSameValue, namesOf } from './TrackedAttributes'

/** How a new record is found on the platform after its answer was lost: by what was sent. */
export interface Trace<Attributes extends object> {
  /** The query for a list that would hold it. */
  readonly query?: object
  /** What it is known by there: attributes that the platform keeps as they were sent. Null and "" count as the same. */
  readonly shown: Partial<Attributes>
}

/** Most records tell when they were created in a text, documents in whole seconds. */
function createdAt(record: object) {
  const [text, seconds]: unknown[] = [Reflect.get(record, 'created_at'), Reflect.get(record, 'ar_created_at')]
  return typeof seconds === 'number' ? seconds * 1000 : String(text)
}

/** What this phone has created, by path and id. Each belongs to a draft already, so it isn't what another one looks for. */
class CreatedRecords {
  private readonly names = new Set<string>()

  add(path: string, id: unknown) {
    this.names.add(`${path} ${id}`)
  }

  has = (path: string, id: unknown) => this.names.has(`${path} ${id}`)

  reset() {
    this.names.clear()
  }
}

export const createdRecords = createSingleton(CreatedRecords, { emptiedAtLogout: true })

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
    const found = listed.find(record => {
      const id: unknown = Reflect.get(record, 'id')
      const isNew = knownIds.length > 0 ? !knownIds.includes(id) : isSince(sentAt, createdAt(record))
      const isOther = createdRecords().has(path, id)
      return (
        isNew && !isOther && namesOf(shown).every(name => isSameValue(record[name] ?? '', shown[name] ?? ''))
      )
    })
    if (found) createdRecords().add(path, Reflect.get(found, 'id'))
    return found
  }
}
