import { DateTime } from 'luxon'

import { timeToString } from '@/core/dates'

/** What somebody looks for. An empty type or location stands for all of them. */
export interface SpaceSearch {
  type: string
  /** As `toLocationValue` writes it. */
  location: string
  date: DateTime
  start: string
  end: string
}

/** A search that is being put together, and the last one that was sent off. */
export interface SpaceSearches {
  pending: SpaceSearch
  applied: SpaceSearch
}

/** From half past the current hour, for an hour. */
export function getDefaultTimes(now: DateTime = DateTime.now()) {
  const start = now.set({ minute: 30, second: 0, millisecond: 0 })
  return { start: timeToString(undefined, start), end: timeToString(undefined, start.plus({ hours: 1 })) }
}

export const toLocationValue = ({ id, name }: { id: number; name: string }) => `${id}-${name}`

/** The name may hold hyphens of its own. */
export function readLocationValue(value: string) {
  const [id = ''] = value.split('-', 1)
  return value ? { id: Number.parseInt(id, 10), name: value.slice(id.length + 1) } : undefined
}

/** What is chosen waits for the rest of the filter. What is cleared takes effect at once, with all that was waiting. */
export const changeSearch = (
  { pending, applied }: SpaceSearches,
  change: Partial<Pick<SpaceSearch, 'type' | 'location'>>,
): SpaceSearches => {
  const next = { ...pending, ...change }
  return { pending: next, applied: Object.values(change).includes('') ? next : applied }
}

export const applySearch = (
  { pending }: SpaceSearches,
  times: Pick<SpaceSearch, 'date' | 'start' | 'end'>,
): SpaceSearches => {
  const next = { ...pending, ...times }
  return { pending: next, applied: next }
}

/** For whoever was here last before today: a day that has passed since then gives way to today. */
export function leavePassedDays({ pending, applied }: SpaceSearches, lastSeen: DateTime): SpaceSearches {
  const [from, today] = [lastSeen.startOf('day'), DateTime.now().startOf('day')]
  const leave = (search: SpaceSearch) =>
    search.date >= from && search.date < today ? { ...search, date: today } : search
  return { pending: leave(pending), applied: leave(applied) }
}

/** Somebody has said what kind of space they need: the rest of the search stays as it was, save a day that is over. */
export function startSearch({ pending, applied }: SpaceSearches, type: string): SpaceSearches {
  const today = DateTime.now().startOf('day')
  const begin = (search: SpaceSearch) => ({ ...search, type, date: DateTime.max(search.date, today) })
  return { pending: begin(pending), applied: begin(applied) }
}
