import { useEffect, useState } from 'react'

import { areScreensTakenAway } from '@/core/navigation'
import { createSingleton } from '@/core/state'
import type { Model } from '@/data/rest'

/** What somebody was writing on a screen that was taken away. */
class LostDraft {
  private name?: string = undefined
  private record?: Model<object> = undefined

  keep(name: string, record: Model<object>) {
    this.name = name
    this.record = record
  }

  /**
   * The record for the form that is opened for the same one. A new record comes back itself: it knows whether it has been
   * sent. Saved after all, it has nothing to give.
   */
  restore<Record extends Model<object>>(name: string, record: Record): Record {
    const lost = this.record
    if (!lost?.hasChanges() || this.name !== name || lost.id !== record.id) return record
    if (lost.isNew && lost instanceof record.constructor) return lost as Record
    record.set(lost.changes) // what else is known of an entry may have changed by now
    return record
  }

  reset() {
    this.name = undefined
    this.record = undefined
  }
}

const lostDraft = createSingleton(LostDraft, { emptiedAtLogout: true })

/**
 * The record that a form edits, for as long as the form is open; until it is saved, nobody else sees it. The name
 * tells forms apart, also those for records that are new.
 */
export function useDraft<Draft extends Model<object>>(name: string, build: () => Draft): Draft {
  const [draft] = useState(() => lostDraft().restore(name, build()))
  useEffect(() => {
    lostDraft().reset()
    return () => {
      if (areScreensTakenAway()) lostDraft().keep(name, draft)
    }
  }, [name, draft])
  return draft
}
