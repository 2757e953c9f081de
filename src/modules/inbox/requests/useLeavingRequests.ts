import { useState } from 'react'

import { useDebounce } from '@/core/hooks'

interface Listed {
  id: string
}

/** What has gone from the list, back at its place. */
function putBack<Item extends Listed>(before: readonly Item[], now: readonly Item[]): readonly Item[] {
  const ids = new Set(now.map(({ id }) => id))
  if (before.every(({ id }) => ids.has(id))) return now
  const all = [...now]
  before.forEach((item, index) => {
    if (ids.has(item.id)) return
    const neighbour = before[index - 1]?.id
    all.splice(all.findIndex(({ id }) => id === neighbour) + 1, 0, item)
  })
  return all
}

/** Whoever reaches for a button looks at its place so long before, in milliseconds. A card folds in less. */
const AIMED_BEFORE = 300

/**
 * Lets the card of an answered request fold before the next one takes its place. A list uses its rows again, so the
 * request has to stay in it meanwhile.
 */
export function useLeavingRequests<Item extends Listed>(
  requests: readonly Item[],
  staysInPlace: (id: string) => boolean = () => false,
) {
  const [latest, setLatest] = useState(requests)
  const [shown, setShown] = useState(requests)
  if (latest !== requests) {
    setLatest(requests)
    setShown(putBack(shown, requests))
  }
  const waiting = new Set(requests.map(({ id }) => id))
  const isLeaving = ({ id }: Item) => !waiting.has(id) && !staysInPlace(id)
  const places = shown.map(item => `${item.id} ${isLeaving(item)}`).join()
  const placesAimedAt = useDebounce({ value: places, delay: AIMED_BEFORE, notDelayIf: '' })
  return {
    shown,
    isLeaving,
    /** Whether cards have just moved: a press now may be meant for another card. */
    areMoving: places !== placesAimedAt,
    drop: (folded: Item) => setShown(all => all.filter(request => request !== folded)),
  }
}
