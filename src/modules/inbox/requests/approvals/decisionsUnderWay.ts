import { observable, runInAction } from 'mobx'

import type { Decision } from './sendDecision'

/** By request. Cards come and go while somebody scrolls or leaves the inbox, and the answer is still on its way. */
const underWay = observable.map<string, Decision>()

export const getDecisionUnderWay = (requestId: string) => underWay.get(requestId)

/**
 * Once a card or its sheet has gone, another one lies where the finger is. A press on it comes too soon to be meant:
 * it is the second half of a double one.
 */
const SECOND_PRESS_WITHIN = 700
let latest = { requestId: '', at: 0 }
const note = (requestId: string) => (latest = { requestId, at: Date.now() })
const isStrayPress = (requestId: string) =>
  requestId !== latest.requestId && Math.abs(Date.now() - latest.at) < SECOND_PRESS_WITHIN

/**
 * The platform would refuse a second decision, and somebody would read that an approval failed which was given. Answers
 * whether this one has gone through.
 */
export async function decideOnce(requestId: string, decision: Decision, send: () => Promise<boolean>) {
  if (underWay.has(requestId) || isStrayPress(requestId)) return false
  note(requestId)
  runInAction(() => underWay.set(requestId, decision))
  try {
    return await send()
  } finally {
    note(requestId)
    runInAction(() => underWay.delete(requestId))
  }
}
