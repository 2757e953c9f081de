/*
 * Gathers what begins on a day into one sorted list. Company events come from the day's answer,
 * shifts and trainings from the year's, narrowed down to the day. All of it is read from the
 * cache, so the list stays empty until somebody has fetched those answers.
 */
import { DateTime } from 'luxon'
import { useMemo } from 'react'

import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'

import { useCalendar, useDayCalendar } from './answers'
import { normalizeCompanyEvent, normalizeTraining } from './events'
import { useShifts } from './useShifts'

/** An event of a day: its card reads the rest from the cache. */
export interface CalendarCardEntry {
  id: string | number
  type: CalendarValueObjectsEventTypeEnum
  startsAt: DateTime
}

function useCompanyEvents(day: DateTime) {
  const nodes = useDayCalendar(day).data?.calendar?.companyEvents.nodes
  return useMemo(() => (nodes ?? []).flatMap(event => normalizeCompanyEvent(event) ?? []), [nodes])
}

function useTrainings(day: DateTime) {
  const nodes = useCalendar(day).data?.calendar?.trainingSessions.nodes
  // The memo depends on this text because a new `DateTime` for the same day would be another
  // object and force a recount.
  const date = day.toISODate()
  return useMemo(
    () =>
      (nodes ?? [])
        .filter(({ startsAt }) => DateTime.fromISO(startsAt ?? '').toISODate() === date)
        .filter(({ trainingSession }) => trainingSession?.training)
        .flatMap(event => normalizeTraining(event) ?? []),
    [nodes, date],
  )
}

/** What happens on a day, in its order: company events, one's own shifts and one's trainings. */
export function useCalendarCards(day: DateTime): { cards: readonly CalendarCardEntry[] } {
  const companyEvents = useCompanyEvents(day)
  const { shifts } = useShifts(day)
  const trainings = useTrainings(day)
  const cards = useMemo(
    () => [...companyEvents, ...shifts, ...trainings].sort((a, b) => +a.startsAt - +b.startsAt),
    [companyEvents, shifts, trainings],
  )
  return { cards }
}
