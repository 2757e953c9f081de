import { useQuery } from '@apollo/client/react'
import type { DateTime } from 'luxon'

import { fetchQuery, graphqlClient } from '@/data/graphql'
import { CalendarDocument } from '@/data/graphql/generated/operations/Calendar'
import { DayCalendarDocument } from '@/data/graphql/generated/operations/DayCalendar'
import { getSpanInSight } from '@/orlim/organisms/calendarStrip/weekDates'

import { getCalendarQueryVariables, getDayCalendarQueryVariables } from './queryVariables'

/**
 * Two answers make the calendar: what a day brings, and a year of one's own shifts and trainings. They are fetched
 * into the cache here, and everything that shows a part of them watches the cache.
 */
export const fetchDayCalendar = (day: DateTime) =>
  fetchQuery(DayCalendarDocument, getDayCalendarQueryVariables(day))

export async function fetchCalendar(date: DateTime): Promise<void> {
  await fetchQuery(CalendarDocument, getCalendarQueryVariables(date))
}

/** A date in each year of which a month shows days. */
export function getYearsInSight(month: DateTime): [DateTime] | [DateTime, DateTime] {
  const [first, last] = getSpanInSight(month)
  return first.hasSame(last, 'year') ? [month] : [first, last]
}

export const isDayCalendarFetched = (day: DateTime) =>
  graphqlClient.readQuery({ query: DayCalendarDocument, variables: getDayCalendarQueryVariables(day) }) !==
  null

export const isCalendarFetched = (date: DateTime) =>
  graphqlClient.readQuery({ query: CalendarDocument, variables: getCalendarQueryVariables(date) }) !== null

export const useDayCalendar = (day: DateTime) =>
  useQuery(DayCalendarDocument, { variables: getDayCalendarQueryVariables(day), fetchPolicy: 'cache-only' })

export const useCalendar = (date: DateTime) =>
  useQuery(CalendarDocument, { variables: getCalendarQueryVariables(date), fetchPolicy: 'cache-only' })
