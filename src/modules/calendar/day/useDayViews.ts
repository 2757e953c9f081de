import type { DateTime } from 'luxon'
import { useEffect, useRef } from 'react'

import { useDebounce } from '@/core/hooks'
import { logEvent } from '@/orlim/organisms/calendarStrip/calendarEvents'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { CalendarCardEntry } from '../records/useCalendarCards'
import { getEventSections, locateDay } from './sections'

/** A day that somebody merely passes on the way to another was not viewed. */
const SETTLED_AFTER = 500

interface ViewedDay {
  selectedDay: DateTime
  showLoader: boolean
  /** A new list with every answer, even if it says the same. */
  summaries: readonly string[]
  cards: readonly CalendarCardEntry[]
}

/** Tells analytics which days were looked at, what was on them and how long they took to load. */
export function useDayViews({ selectedDay, showLoader, summaries, cards }: ViewedDay): void {
  const isSettled = useDebounce({
    value: !showLoader,
    delay: SETTLED_AFTER,
    notDelayIf: false,
    initialValue: false,
  })
  const selectedAt = useRef(0)
  const lastViewed = useRef<number>(undefined)
  const events = getEventSections(cards)

  const considerView = useEffectEvent(() => {
    const loadingTime = Date.now() - selectedAt.current - SETTLED_AFTER
    const { relative_day, day_of_week } = locateDay(selectedDay)
    if (!isSettled || loadingTime <= 0 || relative_day === lastViewed.current) return
    lastViewed.current = relative_day
    logEvent('viewCalendarDay', {
      content: [...summaries, ...events],
      day_of_week,
      relative_day,
      loading_time: loadingTime,
      scrollable: false,
    })
  })

  useEffect(() => {
    selectedAt.current = Date.now()
  }, [selectedDay])
  useEffect(considerView, [considerView, isSettled, selectedDay, summaries, events.join()])
}
