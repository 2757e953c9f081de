import { useQuery } from '@apollo/client/react'
import { DateTime } from 'luxon'
import { useMemo } from 'react'

import { graphqlClient, useAnswer } from '@/data/graphql'
import {
  GetAttendanceBreakConfigurationsRangeDocument,
  type GetAttendanceBreakConfigurationsRangeQuery,
} from '@/data/graphql/generated/operations/GetAttendanceBreakConfigurationsRange'
import {
  GetBreakConfigurationsDocument,
  type GetBreakConfigurationsQuery,
  type GetBreakConfigurationsQueryVariables,
} from '@/data/graphql/generated/operations/GetBreakConfigurations'

type DaysAnswer = NonNullable<
  GetAttendanceBreakConfigurationsRangeQuery['attendance']
>['breakConfigurationsForDatesConnection']

/** A kind of break that somebody may take on a certain day. */
export type DayBreakConfiguration = DaysAnswer['nodes'][number]['breakConfigurations'][number]

/** A kind of break that the company has, whoever may take it. */
export type BreakConfiguration = NonNullable<
  GetBreakConfigurationsQuery['timeSettings']
>['breakConfigurationsConnection']['nodes'][number]

interface Range {
  attendanceEmployeesPolicyId?: number | null
  startAt: string
  endAt: string
  skip?: boolean
}

type BreaksOfDays = ReadonlyMap<string, readonly DayBreakConfiguration[]>

const toMap = (answer: GetAttendanceBreakConfigurationsRangeQuery | undefined): BreaksOfDays => {
  const days = answer?.attendance?.breakConfigurationsForDatesConnection.nodes
  return new Map(days?.map(({ date, breakConfigurations }) => [date, breakConfigurations]))
}

/** The kinds of break that a policy allows on each of some days, by the day's date. */
export function useGetAttendanceBreakConfigurationsRange({
  attendanceEmployeesPolicyId: policyId,
  startAt,
  endAt,
  skip,
}: Range) {
  const variables = { attendanceEmployeesPolicyId: policyId ?? 0, startAt, endAt }
  const { data, ...question } = useAnswer(GetAttendanceBreakConfigurationsRangeDocument, {
    variables,
    skip: skip || !policyId,
  })
  const breakConfigurationsRange = useMemo(() => toMap(data), [data])
  /** For who can't wait until it is drawn. A question that is on its way isn't asked again. */
  const ask = async () => {
    const query = GetAttendanceBreakConfigurationsRangeDocument
    return toMap((await graphqlClient.query({ query, variables })).data)
  }
  return { ...question, breakConfigurationsRange, ask }
}

const noConfigurations: readonly BreakConfiguration[] = []

export function useGetBreakConfigurations({
  variables,
  skip,
}: {
  variables?: GetBreakConfigurationsQueryVariables
  skip?: boolean
}) {
  const { data, loading } = useQuery(GetBreakConfigurationsDocument, { variables, skip })
  const breakConfigurations: readonly BreakConfiguration[] =
    data?.timeSettings?.breakConfigurationsConnection.nodes ?? noConfigurations
  return { loading, breakConfigurations }
}

/** The first and the last day of a month. */
export function getBreaksRangeDates(month: number, year: number) {
  const first = DateTime.fromObject({ year, month })
  return { startAt: first.toFormat('yyyy-MM-dd'), endAt: first.endOf('month').toFormat('yyyy-MM-dd') }
}
