/*
 * Asks for the trainings of one access that match a search text, and hands them out as a plain
 * list beside the state of the question. Its types are read off the generated query, so they
 * follow when the fields of that query change.
 */
import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import {
  MyTrainingsDatatableDocument,
  type MyTrainingsDatatableQuery,
} from '@/data/graphql/generated/operations/MyTrainingsDatatable'

type TrainingsConnection = NonNullable<MyTrainingsDatatableQuery['trainings']>['trainingsConnection']
export type Training = TrainingsConnection['edges'][number]['node']
export type PlannedSession = Training['sessions'][number]

interface Search {
  accessId: number | undefined
  search: string
}

/** The courses that somebody takes, by a part of their name. */
export function useMyTrainingDatatable(variables: Search, skip = false) {
  const { data, ...question } = useAnswer(MyTrainingsDatatableDocument, {
    variables,
    skip,
    fetchPolicy: 'cache-and-network',
  })
  const edges = data?.trainings?.trainingsConnection.edges
  // Keeps the same array until the edges change; TrainingsList sorts again whenever it gets
  // another one. Before there is an answer, the list is empty.
  const trainings = useMemo(() => edges?.map(({ node }) => node) ?? [], [edges])
  return { ...question, trainings }
}
