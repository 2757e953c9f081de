import { useNonPaginatedListQuery } from '@/data/graphql'
import {
  GetSessionFilesDocument,
  type GetSessionFilesQueryVariables,
} from '@/data/graphql/generated/operations/GetSessionFiles'
import {
  GetTrainingMembershipsDocument,
  type GetTrainingMembershipsQueryVariables,
} from '@/data/graphql/generated/operations/GetTrainingMemberships'
import {
  TrainingFilesDocument,
  type TrainingFilesQueryVariables,
} from '@/data/graphql/generated/operations/TrainingFiles'

/** What every list of files knows of one: a certificate has no title of its own. */
export interface TrainingFile {
  id: number
  contentType: string | null
  filename: string | null
  title?: string | null
  url: string | null
}

export const toNodes = <Node>({ nodes }: { nodes: readonly Node[] }) => [...nodes]

/** The materials of a course. */
export function useTrainingFiles(variables: TrainingFilesQueryVariables, skip = false) {
  const { items, loading } = useNonPaginatedListQuery({
    query: TrainingFilesDocument,
    root: 'trainings',
    queryName: 'trainingFilesConnection',
    variables,
    formatter: toNodes,
    skip,
  })
  return { trainingFiles: items, loading }
}

/** The materials of one session. */
export function useSessionFiles(variables: GetSessionFilesQueryVariables) {
  const { items, loading } = useNonPaginatedListQuery({
    query: GetSessionFilesDocument,
    root: 'trainings',
    queryName: 'sessionFilesConnection',
    variables,
    formatter: toNodes,
  })
  return { sessionFiles: items, loading }
}

/** Whoever takes part in a course keeps their certificates with the membership. */
export function useTrainingMemberships(variables: GetTrainingMembershipsQueryVariables, skip = false) {
  const { items, loading } = useNonPaginatedListQuery({
    query: GetTrainingMembershipsDocument,
    root: 'trainings',
    queryName: 'trainingMembershipsConnection',
    variables,
    formatter: toNodes,
    skip,
  })
  return { trainingMemberships: items, loading }
}
