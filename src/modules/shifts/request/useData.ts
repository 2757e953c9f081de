import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useDay } from '@/core/hooks'
import { getSpanInSight } from '@/orlim/organisms/calendarStrip/weekDates'

/** The month that is shown, the day that is chosen, and the days around it that get dots. */
export function useData() {
  const day = useDay()
  const today = useMemo(() => DateTime.fromISO(day), [day])
  const [activeMonth, setActiveMonth] = useState<DateTime>(today)
  const [chosenDay, setSelectedDay] = useState<DateTime>(today)
  const selectedDay = DateTime.max(chosenDay, today) // a screen that was left open overnight
  // The past has nothing to be asked for.
  const [first, last] = getSpanInSight(DateTime.max(activeMonth, today))
  return {
    today,
    activeMonth,
    setActiveMonth,
    selectedDay,
    setSelectedDay,
    firstDotted: dateToBackendString(DateTime.max(first, today)),
    lastDotted: dateToBackendString(last),
  }
}
