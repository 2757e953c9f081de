import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useDay } from '@/core/hooks'

/** The month that is shown, the day that is chosen, and the days around it that get dots. */
export function useData() {
  const day = useDay()
  const today = useMemo(() => DateTime.fromISO(day), [day])
  const [activeMonth, setActiveMonth] = useState<DateTime>(today)
  const [chosenDay, setSelectedDay] = useState<DateTime>(today)
  const selectedDay = DateTime.max(chosenDay, today) // a screen that was left open overnight
  const month = DateTime.max(activeMonth, today) // the past has nothing to be asked for
  return {
    today,
    activeMonth,
    setActiveMonth,
    selectedDay,
    setSelectedDay,
    /** A month's first and last week show days of the months beside it. */
    firstDotted: dateToBackendString(DateTime.max(month.startOf('month').minus({ weeks: 1 }), today)),
    lastDotted: dateToBackendString(month.endOf('month').plus({ weeks: 1 })),
  }
}
