import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import {
  MySessionsDocument,
  type MySessionsQuery,
  type MySessionsQueryVariables,
} from '@/data/graphql/generated/operations/MySessions'

export type Session = NonNullable<MySessionsQuery['trainings']>['sessionsConnection']['edges'][number]['node']

/** All hours together, to the hundredth: fractions of them don't add up exactly. */
export const addDurations = (sessions: readonly { duration?: unknown }[]) =>
  Math.round(sessions.reduce((total, { duration }) => total + Number(duration ?? 0), 0) * 100) / 100

/** The sessions of a training in which somebody takes part. */
export function useMySessions(variables: MySessionsQueryVariables, skip = false) {
  const { data, ...question } = useAnswer(MySessionsDocument, {
    variables,
    skip,
    fetchPolicy: 'cache-and-network',
  })
  const edges = data?.trainings?.sessionsConnection.edges
  const sessions = useMemo(() => edges?.map(({ node }) => node) ?? [], [edges])
  return {
    ...question,
    sessions,
    getSessionById: (id: number) => sessions.find(session => session.id === id),
  }
}
