import { observable, runInAction, when } from 'mobx'

import { pause } from '@/core/network'
import { dropInboxRequests, refreshInboxRequests } from '@/data/stores/notifications'
import { UNFOLDS_FOR } from '@/orlim/atoms/Unfolding'

import type { Decision } from './sendDecision'

/** A busy phone begins to fold the card late, and its buttons would seem to be alive again. */
const FOLDED_AFTER = 5 * UNFOLDS_FOR

type Stage = 'sent' | 'answered' | 'over'

/** By request. Cards come and go while somebody scrolls or leaves the inbox, and the answer is still on its way. */
const underWay = observable.map<string, { decision: Decision; stage: Stage }>([], { deep: false })

const areAllAnswered = () => [...underWay.values()].every(({ stage }) => stage !== 'sent')

export const getDecisionUnderWay = (requestId: string) => underWay.get(requestId)?.decision

/**
 * A card that is decided stays until the last decision has its answer, and then all go together. Each that went before would
 * move the next ones away from under the finger of somebody who goes through them quickly.
 */
export function staysInPlace(requestId: string) {
  const { stage = 'over' } = underWay.get(requestId) ?? {}
  return stage !== 'over'
}

/**
 * The platform would refuse a second decision, and somebody would read that an approval failed which was given. Answers
 * whether this one has gone through.
 */
export async function decideOnce(requestId: string, decision: Decision, send: () => Promise<boolean>) {
  if (underWay.has(requestId)) return false
  const enter = (stage: Stage) => runInAction(() => underWay.set(requestId, { decision, stage }))
  enter('sent')
  try {
    const hasGoneThrough = await send()
    enter(hasGoneThrough ? 'answered' : 'over')
    // Somebody else may have decided meanwhile, or an answer alone was lost: the list tells.
    if (areAllAnswered()) void refreshInboxRequests()
    if (!hasGoneThrough) return false
    await when(areAllAnswered)
    enter('over')
    dropInboxRequests(({ id }) => id === requestId)
    await pause(FOLDED_AFTER) // its card folds with the decision on it
    return true
  } finally {
    runInAction(() => underWay.delete(requestId))
  }
}
