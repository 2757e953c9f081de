import { useFocusEffect } from 'expo-router/react-navigation'
import { DateTime } from 'luxon'
import { useCallback, useMemo, useState } from 'react'

import { useAsyncData, useDay, useDebounce, useOnReturn } from '@/core/hooks'
import { logEvent } from '@/orlim/organisms/calendarStrip/calendarEvents'

import {
  fetchCalendar,
  fetchDayCalendar,
  getYearsInSight,
  isCalendarFetched,
  isDayCalendarFetched,
  useCalendar,
  useDayCalendar,
} from '../records/answers'
import { getDayCalendarQueryVariables } from '../records/queryVariables'
import { useCalendarCards } from '../records/useCalendarCards'
import { useCalendarDots } from '../records/useShifts'
import { createPressHandlers, getSummarySections } from './sections'
import { useDayViews } from './useDayViews'

/** Long enough for what was loaded to be drawn behind the skeletons. */
const LOADER_TAIL = 400

interface Choice {
  date?: DateTime
  /** Whether it was today, or this month, when it was chosen: the next one takes its place after midnight. */
  wasPresent?: boolean
}

/** The day or month that somebody chose, at first the present one. Choosing the same one again loads it anew. */
function useChosenDate(today: string, unit: 'day' | 'month') {
  const [{ date: chosen, wasPresent }, setChoice] = useState<Choice>({})
  const date = useMemo(() => {
    const present = DateTime.fromISO(today)
    return !chosen || (wasPresent && chosen < present) ? present : chosen
  }, [chosen, wasPresent, today])
  const choose = useCallback(
    (next: DateTime) => setChoice({ date: next, wasPresent: next.hasSame(DateTime.now(), unit) }),
    [unit],
  )
  return [date, choose] as const
}

/** The day that is shown, what it holds, and where that leads. */
export function useData() {
  const today = useDay()
  const [activeMonth, setActiveMonth] = useChosenDate(today, 'month')
  const [selectedDay, setSelectedDay] = useChosenDate(today, 'day')
  const [summaries, setSummaries] = useState<readonly string[]>([])

  const year = useAsyncData(
    () => Promise.all(getYearsInSight(activeMonth).map(fetchCalendar)),
    [activeMonth, today],
  )

  /** Answers once all of it has come: then it stays in sight while it is asked again. */
  const loadDay = (isLatest: () => boolean) => {
    const answer = fetchDayCalendar(selectedDay)
    // The week around New Year shows days of both years.
    const needsItsYear = !selectedDay.hasSame(activeMonth, 'year') && !isCalendarFetched(selectedDay)
    return Promise.all([
      answer.then(({ calendar }) => isLatest() && setSummaries(getSummarySections(calendar))),
      needsItsYear && fetchCalendar(selectedDay),
    ])
  }
  const day = useAsyncData(loadDay, [selectedDay, today])
  const retry = () => {
    year.retry()
    day.retry()
  }
  useOnReturn(retry)
  const isNewDay = useMemo(
    () => !isDayCalendarFetched(selectedDay) || !isCalendarFetched(selectedDay),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what counts is what was there before the day was asked for
    [selectedDay, today],
  )

  const showLoader = useDebounce({
    value: year.loading || (day.loading && isNewDay),
    delay: LOADER_TAIL,
    notDelayIf: true,
  })
  const { cards } = useCalendarCards(selectedDay)
  const { calendarDots } = useCalendarDots(activeMonth)
  const dayAnswer = useDayCalendar(selectedDay).data
  const yearAnswer = useCalendar(selectedDay).data

  useDayViews({ selectedDay, showLoader, summaries, cards })
  useFocusEffect(useCallback(() => logEvent('goToCalendar'), []))

  return {
    activeMonth,
    setActiveMonth,
    selectedDay,
    setSelectedDay,
    ...getDayCalendarQueryVariables(selectedDay),
    cards,
    calendarDots,
    showLoader,
    hasSummaries: getSummarySections(dayAnswer?.calendar).length > 0,
    isIncomplete: !dayAnswer || !yearAnswer,
    retry,
    ...useMemo(() => createPressHandlers(selectedDay), [selectedDay]),
  }
}
