import { useQueryInTime } from '@/data/graphql'
import { JobLevelsDocument } from '@/data/graphql/generated/operations/JobLevels'
import { JobRolesDocument } from '@/data/graphql/generated/operations/JobRoles'

export function useJobRoles(legalEntitiesIds: number[]) {
  const { data, loading } = useQueryInTime(JobRolesDocument, { variables: { legalEntitiesIds } })
  return { loading, jobRoles: data?.jobCatalog?.rolesConnection.nodes ?? [] }
}

export function useJobLevels(legalEntityIds: number[]) {
  const { data, loading } = useQueryInTime(JobLevelsDocument, { variables: { legalEntityIds } })
  return { loading, jobLevels: data?.jobCatalog?.levelsConnection.nodes ?? [] }
}
