import { graphqlClient, useNonPaginatedListQuery } from '@/data/graphql'
import {
  MyTrainingsDatatableDocument,
  type MyTrainingsDatatableQuery,
} from '@/data/graphql/generated/operations/MyTrainingsDatatable'

import { useIsLost } from './useIsLost'

type TrainingsConnection = NonNullable<MyTrainingsDatatableQuery['trainings']>['trainingsConnection']
export type Training = TrainingsConnection['edges'][number]['node']
export type PlannedSession = Training['sessions'][number]

const toTrainings = ({ edges }: TrainingsConnection) => edges.map(({ node }) => node)

interface Search {
  accessId: number | undefined
  search: string
}

/** The courses that somebody takes, by a part of their name. */
export function useMyTrainingDatatable(variables: Search, skip = false) {
  const { items, loading, error, refresh, refreshing } = useNonPaginatedListQuery({
    query: MyTrainingsDatatableDocument,
    root: 'trainings',
    queryName: 'trainingsConnection',
    variables,
    formatter: toTrainings,
    skip,
    context: { queryDeduplication: false },
  })
  const isLost = useIsLost(loading, variables.search)
  return {
    trainings: items,
    loading: refreshing || (loading && !isLost),
    hasFailed: isLost || Boolean(error),
    refresh,
  }
}

/** Asks anew for the list on screen. A failure leaves it as it is. */
export const refreshTrainings = () =>
  graphqlClient.refetchQueries({ include: [MyTrainingsDatatableDocument] }).catch(() => undefined)
