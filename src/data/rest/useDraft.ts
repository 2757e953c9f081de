import { useEffect, useState } from 'react'

import { networkErrorStore } from '@/core/network'
import { createSingleton } from '@/core/state'
import type { Model } from '@/data/rest'

/** What somebody was writing when the line was lost: that takes every screen away. */
class LostDraft {
  private name?: string = undefined
  private record?: Model<object> = undefined

  keep(name: string, record: Model<object>) {
    this.name = name
    this.record = record
  }

  /** Writes it into the form that is opened for the same record. Saved after all, it has nothing to give. */
  restore(name: string, record: Model<object>) {
    const lost = this.record
    if (!lost?.hasChanges() || this.name !== name || lost.id !== record.id) return
    // What else is known of an entry may have changed by now; of a new one, everything was written here.
    record.set(lost.isNew ? lost.toJS() : lost.changes)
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
  const [draft] = useState(() => {
    const record = build()
    lostDraft().restore(name, record)
    return record
  })
  useEffect(() => {
    lostDraft().reset()
    return () => {
      if (networkErrorStore().connected === false) lostDraft().keep(name, draft)
    }
  }, [name, draft])
  return draft
}
