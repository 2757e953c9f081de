import type { DateTime } from 'luxon'
import { useMemo } from 'react'

import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'

import { useDayCalendar } from '../records/answers'

const { BIRTHDAY, FIRSTDAY, WORKIVERSARY } = CalendarValueObjectsEventTypeEnum

export type CelebrationKind = typeof BIRTHDAY | typeof FIRSTDAY | typeof WORKIVERSARY

export interface Celebration {
  id: string
  type: CelebrationKind
}

/** Who celebrates on a day, by kind. Each slide reads its person from the cache. */
export function useCelebrations(day: DateTime) {
  const { data, loading, error, refetch } = useDayCalendar(day, 'cache-first')
  const calendar = data?.calendar
  const lists = useMemo(() => {
    const toCelebrations = (type: CelebrationKind, events: { nodes: { id: string }[] } | undefined) =>
      (events?.nodes ?? []).map(({ id }): Celebration => ({ id, type }))
    const birthdays = toCelebrations(BIRTHDAY, calendar?.birthdays)
    const workiversaries = toCelebrations(WORKIVERSARY, calendar?.workiversaries)
    const newJoiners = toCelebrations(FIRSTDAY, calendar?.newJoiners)
    return {
      [BIRTHDAY]: birthdays,
      [WORKIVERSARY]: workiversaries,
      [FIRSTDAY]: newJoiners,
      all: [...birthdays, ...workiversaries, ...newJoiners],
    }
  }, [calendar])
  return { lists, isLoading: loading && !data, hasFailed: error !== undefined && !data, refetch }
}
