import { useAnswer } from '@/data/graphql'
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

const fetchPolicy = 'cache-and-network'

/** The materials of a course. */
export function useTrainingFiles(variables: TrainingFilesQueryVariables, skip = false) {
  const { data, ...question } = useAnswer(TrainingFilesDocument, { variables, skip, fetchPolicy })
  return { ...question, trainingFiles: data?.trainings?.trainingFilesConnection.nodes }
}

/** The materials of one session. */
export function useSessionFiles(variables: GetSessionFilesQueryVariables) {
  const { data, ...question } = useAnswer(GetSessionFilesDocument, { variables, fetchPolicy })
  return { ...question, sessionFiles: data?.trainings?.sessionFilesConnection.nodes }
}

/** Whoever takes part in a course keeps their certificates with the membership. */
export function useTrainingMemberships(variables: GetTrainingMembershipsQueryVariables, skip = false) {
  const { data, ...question } = useAnswer(GetTrainingMembershipsDocument, { variables, skip, fetchPolicy })
  return { ...question, trainingMemberships: data?.trainings?.trainingMembershipsConnection.nodes }
}
