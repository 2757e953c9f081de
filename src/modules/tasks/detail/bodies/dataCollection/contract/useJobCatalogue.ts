/*
 * Asks for the roles and the levels of the job catalogue by legal entity. Without an answer both
 * lists are empty, so only the remaining state tells waiting from having none.
 */
import { useAnswer } from '@/data/graphql'
import { JobLevelsDocument } from '@/data/graphql/generated/operations/JobLevels'
import { JobRolesDocument } from '@/data/graphql/generated/operations/JobRoles'

export function useJobRoles(legalEntitiesIds: number[]) {
  const { data, ...state } = useAnswer(JobRolesDocument, { variables: { legalEntitiesIds } })
  return { ...state, jobRoles: data?.jobCatalog?.rolesConnection.nodes ?? [] }
}

export function useJobLevels(legalEntityIds: number[]) {
  const { data, ...state } = useAnswer(JobLevelsDocument, { variables: { legalEntityIds } })
  return { ...state, jobLevels: data?.jobCatalog?.levelsConnection.nodes ?? [] }
}
