import { when } from 'mobx'
import { useEffect, useState } from 'react'

import { areScreensTakenAway } from '@/core/navigation'
import { networkErrorStore, untilAnswered } from '@/core/network'
import { createSingleton } from '@/core/state'
import { currentSession, isPlatformAway, requireSession } from '@/data/http'

import { hasStatesToSave } from './draftStates'
import type { Model } from './Model'

/**
 * For a draft whose screen was taken away. A new record may have arrived before that, unheard. Then it stands in the lists,
 * and whoever opens the form anew wants another one: what they write must not become a change of the first.
 */
export async function settleOnceBack(draft: { settle: () => Promise<unknown> }): Promise<void> {
  const session = currentSession()
  await when(() => networkErrorStore().connected !== false)
  const settle = async () => {
    requireSession(session)
    await draft.settle()
  }
  await untilAnswered(settle, isPlatformAway).catch(() => {}) // then the next save looks for it
}

const isWritten = (draft: Model<object>) => draft.hasChanges() || hasStatesToSave(draft)

/** What somebody was writing on screens that were taken away, each form and record for itself. */
class LostDrafts {
  private lost: { name: string; draft: Model<object> }[] = []

  keep(name: string, draft: Model<object>) {
    this.lost.push({ name, draft })
    void settleOnceBack(draft)
  }

  /**
   * The draft that waits for this form and record, the latest that somebody has written in if there are several. One
   * that was saved after all has nothing to give. An untouched one waits as well: it may have been sent as it was.
   */
  find(name: string, id: unknown): Model<object> | undefined {
    this.lost = this.lost.filter(({ draft }) => draft.timesSaved === 0 || isWritten(draft))
    const waiting = this.lost.flatMap(each => (each.name === name && each.draft.id === id ? each.draft : []))
    return waiting.findLast(isWritten) ?? waiting.at(-1)
  }

  drop(draft: Model<object>) {
    this.lost = this.lost.filter(each => each.draft !== draft)
  }

  reset() {
    this.lost = []
  }
}

// A form may go after the stores were emptied, hence both.
const lostDrafts = createSingleton(LostDrafts, { emptiedAtLogout: true, emptiedForOthers: true })

function restore<Draft extends Model<object>>(name: string, fresh: Draft): Draft {
  const lost = lostDrafts().find(name, fresh.id)
  if (!lost) return fresh
  // What else is known of an entry may have changed by now. The values of a new one belong together once one was chosen.
  if (!lost.isNew || !isWritten(lost)) lost.resume(fresh.toJS())
  return lost as Draft // the name stands for one form, which builds its drafts alike
}

/**
 * The record that a form edits, for as long as the form is open; until it is saved, nobody else sees it. The name
 * tells forms apart, also those for records that are new. After a lost line or a followed link the draft itself comes
 * back, as it knows what was sent of it. Whoever sends it in another way than by its own `save` calls `commitChanges`.
 */
export function useDraft<Draft extends Model<object>>(name: string, build: () => Draft): Draft {
  const [draft] = useState(() => restore(name, build()))
  useEffect(() => {
    lostDrafts().drop(draft)
    return () => {
      if (areScreensTakenAway()) lostDrafts().keep(name, draft)
    }
  }, [name, draft])
  return draft
}
