import type { DateTime } from 'luxon'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { momentsAt, ShiftModel } from '@/data/stores/attendance'

/** What begins from then on is an evening's work, and none of the night after it. */
export const NOON = '12:00'

/** In minutes. What has run for longer was forgotten. */
const HALF_A_DAY = 12 * 60

/** The day for which an entry counts, and the one after it. */
function daysOf(stored: ShiftModel) {
  const day = stored.has('reference_date') ? stored.referenceDate : stored.date
  return [day, day.plus({ days: 1 })] as const
}

/** The entry with an end: what runs has come to this moment. */
const describe = (stored: ShiftModel) =>
  new ShiftModel({
    ...stored.toJS(),
    day: undefined, // a new one has that of the day for which it counts, also where it begins on the next
    ...(stored.isOpen && {
      clock_out: stored.get('clock_in'),
      minutes: Math.min(stored.duration, HALF_A_DAY),
    }),
  })

/**
 * Whether an entry of a night's work that is given another beginning starts after midnight: it does if that lies before
 * its end, as the platform has it. What had begun there anyway stays there, unless the new beginning is an evening's.
 */
function startsAfterMidnight(stored: ShiftModel, clockIn: string): boolean {
  const { isOvernight, clockOut, zone } = stored
  if (clockIn === stored.get('clock_in')) return isOvernight
  const [start] = momentsAt(dateToBackendString(daysOf(stored)[1]), clockIn, zone)
  return (clockOut !== undefined && start <= clockOut) || (isOvernight && clockIn < NOON)
}

/**
 * The day on which an entry begins: the one for which it counts or, in a night's work, the next one. There it follows the
 * beginning until somebody has said which. `entry` is as the platform has it.
 */
export function useStartDay(entry: ShiftModel, onMove: (day: DateTime) => void) {
  const [isChosen, setIsChosen] = useState(false)
  const stored = describe(entry)
  /** It reaches into the next day, or goes on where such an entry has ended: it may as well begin there. */
  const isNightWork = stored.showPlusOneDay
  const move = (startsNextDay: boolean) => onMove(daysOf(stored)[startsNextDay ? 1 : 0])
  return {
    isNightWork,
    follow: (clockIn: string) => {
      if (isNightWork && !isChosen) move(startsAfterMidnight(stored, clockIn))
    },
    choose: (startsNextDay: boolean) => {
      setIsChosen(true)
      move(startsNextDay)
    },
  }
}

export type StartDay = ReturnType<typeof useStartDay>
