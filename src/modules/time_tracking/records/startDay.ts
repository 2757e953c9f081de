import type { DateTime } from 'luxon'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { momentsAt, type ShiftModel } from '@/data/stores/attendance'

/** What begins from then on is an evening's work, and none of the night after it. */
const NOON = '12:00'

/** The day for which an entry counts, and the one after it. */
function daysOf(stored: ShiftModel) {
  const day = stored.has('reference_date') ? stored.referenceDate : stored.date
  return [day, day.plus({ days: 1 })] as const
}

/**
 * Whether an entry of a night's work that is given another beginning starts after midnight: it does if that lies before
 * its end, as the platform has it. What had begun there anyway stays there, unless the new beginning is an evening's.
 */
export function startsAfterMidnight(stored: ShiftModel, clockIn: string): boolean {
  if (clockIn === stored.get('clock_in')) return stored.isOvernight
  const [start] = momentsAt(dateToBackendString(daysOf(stored)[1]), clockIn, stored.zone)
  return (stored.clockOut !== undefined && start <= stored.clockOut) || (stored.isOvernight && clockIn < NOON)
}

/**
 * The day on which an entry begins: the one for which it counts or, in a night's work, the next one. There it follows the
 * beginning until somebody has said which. `stored` is the entry as the platform has it.
 */
export function useStartDay(stored: ShiftModel, onMove: (day: DateTime) => void) {
  const [isChosen, setIsChosen] = useState(false)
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
