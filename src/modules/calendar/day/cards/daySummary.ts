import { useQuery } from '@apollo/client/react'

import {
  DayCalendarDocument,
  type DayCalendarQuery,
  type DayCalendarQueryVariables,
} from '@/data/graphql/generated/operations/DayCalendar'

/** A card with a number in the row above the events of a day. Without a number it isn't there. */
export interface SummaryCardProps extends DayCalendarQueryVariables {
  onPress?: () => void
  expanded?: boolean
}

type Day = NonNullable<DayCalendarQuery['calendar']>

/** One part of the day's answer, as the cache has it. The screen around the card has asked for it. */
export const useDaySummary = <Field extends keyof Day>(field: Field, variables: DayCalendarQueryVariables) =>
  useQuery(DayCalendarDocument, { variables, fetchPolicy: 'cache-only' }).data?.calendar?.[field]
