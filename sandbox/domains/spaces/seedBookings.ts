/*
 * Fills the sandbox with bookings, each placed a number of days from today, so that past and
 * coming ones exist whenever it starts. The spaces and add come as arguments because state.ts
 * calls seedBookings while it is still building its own state. Nothing here passes the checks of
 * findObstacle, so the seeds themselves must name slots that exist, follow each other and are
 * free.
 */
import { daysFromToday } from '../../core/dates'
import type { Platform } from '../../core/platform'
import { people } from '../people/state'
import type { Booking, Space } from './state'

/** Somebody's bookings: how many days from today, where, and which slots. */
type Seed = readonly [days: number, space: string, slots: readonly number[]]

const SEEDS: Record<string, readonly Seed[]> = {
  employee: [
    [-400, 'Quiet desk', [1, 2]],
    [-30, 'Brioche', [3]],
    [-1, 'Window desk', [1, 2, 3]],
    [0, 'Standing desk', [1, 2]],
    [0, 'Long table', [2]],
    [6, 'Window desk', [2, 3]],
    [6, 'Ensaimada', [8]],
    [6, 'Parking 14', [1]],
    [20, 'Desk with a view of the sea', [1, 2, 3, 4, 5]],
  ],
  german: [
    [-3, 'Quiet desk', [4, 5]],
    [2, 'Besprechungsraum Oberallgäu mit Blick auf den Innenhof und die alte Backstube', [2, 3]],
    [2, 'Parking 15', [1]],
    [9, 'Recording studio', [5]],
  ],
  // May cancel, but not book.
  requests: [[1, 'Standing desk', [4]]],
  // May only look.
  onlooker: [[1, 'Standing desk', [5]]],
}

/** Colleagues who come each day: one has a desk for good, others take some hours here and there. */
const EVERY_DAY: readonly (readonly [person: string, space: string, slots: readonly number[]])[] = [
  ['Office manager', 'Corner desk', [1, 2, 3, 4, 5]],
  ['Accountant', 'Window desk', [4]],
  ['Buyer', 'Quiet desk', [2]],
  ['Head of finance', 'Brioche', [2, 3]],
  ['Accountant', 'Long table', [2]],
  ['Recruiter', 'Long table', [2]],
  ['Designer', 'Phone booth', [4]],
]
/**
 * Today is the first of them, so the last lies 29 days ahead.
 */
const DAYS_AHEAD = 30

export function seedBookings(
  platform: Platform,
  spaces: readonly Space[],
  add: (booking: Omit<Booking, 'id'>) => void,
) {
  const { employees, findByKey } = people(platform)
  const book = (access_id: number | undefined, days: number, name: string, slots: readonly number[]) => {
    const space = spaces.find(candidate => candidate.name === name)
    // A misspelt space, key or job title stops the seeding here instead of leaving a booking out
    // unnoticed.
    if (!space || access_id === undefined) throw new Error(`Nobody can book ${name}`)
    // The slots are copied, since one list in EVERY_DAY serves 30 bookings.
    add({ access_id, space_id: space.id, date: daysFromToday(platform, days), slots: [...slots] })
  }
  for (const [key, seeds] of Object.entries(SEEDS)) {
    for (const seed of seeds) book(findByKey(key)?.access_id, ...seed)
  }
  // Together with the employee of SEEDS, two of these fill slot 2 of the long table today: three
  // holders for 3 places.
  for (const [job, space, slots] of EVERY_DAY) {
    const colleague = employees.find(({ job_title }) => job_title === job)
    for (let days = 0; days < DAYS_AHEAD; days++) book(colleague?.access_id, days, space, slots)
  }
}
