import type { ApolloCache, ApolloClient } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

import {
  CreateProjectTimeRecordDocument,
  type CreateProjectTimeRecordMutationVariables,
} from '@/data/graphql/generated/operations/CreateProjectTimeRecord'
import { DeleteProjectTimeRecordDocument } from '@/data/graphql/generated/operations/DeleteProjectTimeRecord'
import { GetProjectTimeRecordsDocument } from '@/data/graphql/generated/operations/GetProjectTimeRecords'
import { UpdateProjectTimeRecordDocument } from '@/data/graphql/generated/operations/UpdateProjectTimeRecord'
import { hasSucceeded } from '@/data/http'

import type { ProjectTimeRecord } from './useGetProjectTimeRecords'

/** Takes every list of bookings out of the cache: none of them knows a new one. Lists on screen are asked again. */
const forgetTimeRecordLists = (cache: ApolloCache) =>
  cache.modify({
    fields: {
      projectManagement: (namespace: object) =>
        Object.fromEntries(Object.entries(namespace).filter(([field]) => !field.startsWith('timeRecords'))),
    },
  })

/** The answer to a change leaves things out, such as a subproject's name. The change stands, whatever comes of this. */
const fetchAgain = (client: ApolloClient, id: number, withSubprojects: boolean) =>
  client
    .query({
      query: GetProjectTimeRecordsDocument,
      variables: { projectIds: [id], withSubprojects },
      fetchPolicy: 'network-only',
    })
    .catch(() => undefined)

/** Books a shift on a project. Resolves to whether that was done, as the other two changes do. */
export function useCreateProjectTimeRecord() {
  const [send, { loading: loadingCreate, client }] = useMutation(CreateProjectTimeRecordDocument)

  const create = async (
    variables: CreateProjectTimeRecordMutationVariables & { withSubprojects: boolean },
  ): Promise<boolean> => {
    const { data } = await send({ variables })
    const payload = data?.projectManagementMutations?.createProjectmanagementTimeRecord
    if (!payload?.timeRecord || !hasSucceeded(payload)) return false
    forgetTimeRecordLists(client.cache)
    await fetchAgain(client, payload.timeRecord.id, variables.withSubprojects)
    return true
  }
  return { loadingCreate, create }
}

interface Update {
  timeRecord: ProjectTimeRecord
  projectWorkerId: number
  subprojectId?: number | null
  withSubprojects: boolean
}

export function useUpdateProjectTimeRecord() {
  const [send, { loading: loadingUpdate, client }] = useMutation(UpdateProjectTimeRecordDocument)

  const updateProjectTimeRecord = async ({ timeRecord, ...change }: Update): Promise<boolean> => {
    const { data } = await send({ variables: { ...change, timeRecordId: timeRecord.id } })
    const payload = data?.projectManagementMutations?.updateProjectWorkerProjectmanagementTimeRecord
    if (!hasSucceeded(payload, payload?.timeRecord)) return false
    await fetchAgain(client, timeRecord.id, change.withSubprojects)
    return true
  }
  return { loadingUpdate, updateProjectTimeRecord }
}

export function useDeleteProjectTimeRecord() {
  const [send, { loading: loadingDelete, client }] = useMutation(DeleteProjectTimeRecordDocument)

  const deleteProjectTimeRecord = async ({ timeRecord }: { timeRecord: ProjectTimeRecord }) => {
    const { data } = await send({ variables: { projectTimeRecordId: timeRecord.id } })
    const payload = data?.projectManagementMutations?.deleteProjectmanagementTimeRecord
    if (!hasSucceeded(payload)) return false
    client.cache.evict({ id: client.cache.identify({ ...timeRecord }) })
    return true
  }
  return { loadingDelete, deleteProjectTimeRecord }
}
