/*
 * Asks for the calendar of a day and turns its three groups of events into lists of id and kind,
 * plus one list of all. What else `useAnswer` returns is passed on as it is, so callers get
 * loading, failure and retry from the same place.
 */
import type { DateTime } from 'luxon'
import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import { DayCalendarDocument } from '@/data/graphql/generated/operations/DayCalendar'

import { getDayCalendarQueryVariables } from '../records/queryVariables'

const { BIRTHDAY, FIRSTDAY, WORKIVERSARY } = CalendarValueObjectsEventTypeEnum

export type CelebrationKind = typeof BIRTHDAY | typeof FIRSTDAY | typeof WORKIVERSARY

export interface Celebration {
  id: string
  type: CelebrationKind
}

/** Who celebrates on a day, by kind. Each slide reads its person from the cache. */
export function useCelebrations(day: DateTime) {
  const { data, ...asked } = useAnswer(DayCalendarDocument, { variables: getDayCalendarQueryVariables(day) })
  const calendar = data?.calendar
  const lists = useMemo(() => {
    // A group that hasn't come yet gives an empty list, so callers can read `length` without a
    // check.
    const toCelebrations = (type: CelebrationKind, events: { nodes: { id: string }[] } | undefined) =>
      (events?.nodes ?? []).map(({ id }): Celebration => ({ id, type }))
    const birthdays = toCelebrations(BIRTHDAY, calendar?.birthdays)
    const workiversaries = toCelebrations(WORKIVERSARY, calendar?.workiversaries)
    const newJoiners = toCelebrations(FIRSTDAY, calendar?.newJoiners)
    // `all` runs birthdays, workiversaries, new joiners. With 2, 1 and 3 of them, the first new
    // joiner is at index 3.
    return {
      [BIRTHDAY]: birthdays,
      [WORKIVERSARY]: workiversaries,
      [FIRSTDAY]: newJoiners,
      all: [...birthdays, ...workiversaries, ...newJoiners],
    }
  }, [calendar])
  return { lists, ...asked }
}
