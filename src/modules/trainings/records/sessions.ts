import { useNonPaginatedListQuery } from '@/data/graphql'
import {
  MySessionsDocument,
  type MySessionsQuery,
  type MySessionsQueryVariables,
} from '@/data/graphql/generated/operations/MySessions'

import { useIsLost } from './useIsLost'

type SessionsConnection = NonNullable<MySessionsQuery['trainings']>['sessionsConnection']
export type Session = SessionsConnection['edges'][number]['node']

const toSessions = ({ edges }: SessionsConnection) => edges.map(({ node }) => node)

/** The sessions of a training in which somebody takes part. */
export function useMySessions(variables: MySessionsQueryVariables, skip = false) {
  const { items, loading, error, refresh, refreshing } = useNonPaginatedListQuery({
    query: MySessionsDocument,
    root: 'trainings',
    queryName: 'sessionsConnection',
    variables,
    formatter: toSessions,
    skip,
    context: { queryDeduplication: false },
  })
  const isLost = useIsLost(loading)
  return {
    sessions: items,
    loading: loading && !isLost,
    refreshing,
    hasFailed: isLost || Boolean(error),
    refresh,
    getSessionById: (id: number) => items.find(session => session.id === id),
  }
}
