import type { PlannedBreak, PlannedShift, RestDay } from './records'

/** A shift that differs from what it was made from. */
export interface SpecialShift {
  model: 'Early' | 'Late' | 'Night'
  change?: Partial<PlannedShift>
  breaks?: Partial<PlannedBreak>[]
}

interface PlannedDay {
  shifts?: SpecialShift[]
  rest?: RestDay['state']
}

/** Adaeze works this week, week after week. */
export const FULL_WEEK_OF = 'person2@quorvelle.test'

const threeKinds: Partial<PlannedBreak>[] = [
  { break_type: 'fixed' },
  { break_type: 'semi_flexible', break_configuration_id: 8302, duration: 15 },
  { break_type: 'flexible', break_configuration_id: 8304, duration: 10, start_at: null, end_at: null },
]

/** Everything that a day can hold, from Monday to Sunday. */
export const FULL_WEEK: readonly PlannedDay[] = [
  {
    shifts: [
      {
        model: 'Early',
        change: {
          extra_hours: true,
          notes: 'The key to the oven room is at the counter. More: https://quorvelle.test/oven-room',
        },
        breaks: threeKinds,
      },
    ],
  },
  { shifts: [{ model: 'Late', change: { color: null } }] },
  {
    shifts: [
      { model: 'Early' },
      { model: 'Late', change: { name: 'Stocktaking with the suppliers', color: '123456' } },
    ],
  },
  { shifts: [{ model: 'Night', change: { is_overnight_by_calendar_day: true } }] },
  { rest: 'draft' },
  { rest: 'published' },
  { shifts: [{ model: 'Night' }] },
]

/** Álvaro joins the shift plan on this week's Wednesday. */
export const JOINS_MIDWEEK = 'person3@quorvelle.test'
