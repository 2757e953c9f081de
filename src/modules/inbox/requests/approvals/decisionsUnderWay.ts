import { observable, runInAction } from 'mobx'

import type { Decision } from './sendDecision'

/** By request. Cards come and go while somebody scrolls or leaves the inbox, and the answer is still on its way. */
const underWay = observable.map<string, Decision>()

export const getDecisionUnderWay = (requestId: string) => underWay.get(requestId)

/**
 * The platform would refuse a second decision, and somebody would read that an approval failed which was given. Answers
 * whether this one has gone through.
 */
export async function decideOnce(requestId: string, decision: Decision, send: () => Promise<boolean>) {
  if (underWay.has(requestId)) return false
  runInAction(() => underWay.set(requestId, decision))
  try {
    return await send()
  } finally {
    runInAction(() => underWay.delete(requestId))
  }
}
