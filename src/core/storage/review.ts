import { inTurn } from '@/core/state'

import {
  getBooleanFromSecureStore,
  getFromSecureStore,
  setBooleanWithSecureStore,
  setItemWithSecureStore,
} from './primitives'

export enum ReviewResponse {
  Detractor = 'detractor',
  Promoter = 'promoter',
}

const PERFORMED = 'review_performed'
const RESPONSE = 'review_response'
const RESET = 'review_reset'
const INTERACTIONS = 'interactions_count'

/** Everybody who had been asked for a review before is asked once more: the first call clears what was stored. */
async function resetReviewOnce() {
  if (await getBooleanFromSecureStore(RESET)) return
  if (await getBooleanFromSecureStore(PERFORMED)) {
    await setBooleanWithSecureStore(PERFORMED, false)
    await setItemWithSecureStore(INTERACTIONS, '0')
  }
  await setBooleanWithSecureStore(RESET, true)
}

export async function getReviewPerformed(): Promise<true | null> {
  await resetReviewOnce()
  return (await getBooleanFromSecureStore(PERFORMED)) || null
}

export const setReviewPerformed = (wasPerformed = true) => setBooleanWithSecureStore(PERFORMED, wasPerformed)

export const setReviewResponse = (response: ReviewResponse) => setItemWithSecureStore(RESPONSE, response)

async function readInteractions(): Promise<number> {
  const text = await getFromSecureStore(INTERACTIONS, false)
  const count = Number(text || NaN)
  if (!Number.isNaN(count)) return count
  await setItemWithSecureStore(INTERACTIONS, '0')
  return 0
}

export const getInteractions = () => inTurn(INTERACTIONS, readInteractions)

/** Counts one more use of the app. Every analytics event does, and several come at once. */
export const increaseInteractions = () =>
  inTurn(INTERACTIONS, async () =>
    setItemWithSecureStore(INTERACTIONS, String((await readInteractions()) + 1)),
  )
