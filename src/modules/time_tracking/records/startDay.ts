import type { DateTime } from 'luxon'
import { useState } from 'react'

import { dateToBackendString, stringToDate } from '@/core/dates'
import { momentsAt, type ShiftModel } from '@/data/stores/attendance'

/** In minutes. What is put right may begin after a short entry's end; what has lasted longer was forgotten. */
const SHORTEST = 5 * 60
const LONGEST = 10 * 60

/**
 * The day on which an entry begins: the one for which it counts or, for night work, maybe the next one. Until people choose
 * the day, it follows the time that they type. With an entry from 22:00 to 06:00, 01:00 means the next day, and 20:00 the
 * same one. `stored` is the entry as the platform has it, or as a new one is proposed.
 */
export function useStartDay(stored: ShiftModel, onMove: (day: DateTime) => void) {
  const [isChosen, setIsChosen] = useState(false)
  const day = stringToDate(stored.get('reference_date') ?? stored.get('date'))
  const nextDay = day.plus({ days: 1 })
  const onNextDay = (time: string) => momentsAt(dateToBackendString(nextDay), time, stored.zone)[0]

  // Not its `clockIn`: a new one bears the number of the day for which it counts, also where it begins on the next.
  const [start] = momentsAt(stored.get('date') ?? '', stored.get('clock_in') ?? '', stored.zone)
  const { duration } = stored
  const latest = start.plus({ minutes: Math.min(Math.max(duration, SHORTEST), LONGEST) })
  /** It ends or begins on the next day: only then may a time that is typed mean that day. */
  const isNightWork = start.plus({ minutes: duration }) >= onNextDay('00:00')
  const move = (startsNextDay: boolean) => onMove(startsNextDay ? nextDay : day)
  return {
    isNightWork,
    follow: (clockIn: string) => {
      if (isNightWork && !isChosen) move(onNextDay(clockIn) < latest)
    },
    choose: (startsNextDay: boolean) => {
      setIsChosen(true)
      move(startsNextDay)
    },
  }
}

export type StartDay = ReturnType<typeof useStartDay>
