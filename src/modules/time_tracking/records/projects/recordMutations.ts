import type { ApolloCache, ApolloClient } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import {
  CreateProjectTimeRecordDocument,
  type CreateProjectTimeRecordMutationVariables,
} from '@/data/graphql/generated/operations/CreateProjectTimeRecord'
import { DeleteProjectTimeRecordDocument } from '@/data/graphql/generated/operations/DeleteProjectTimeRecord'
import { GetProjectTimeRecordsDocument } from '@/data/graphql/generated/operations/GetProjectTimeRecords'
import { UpdateProjectTimeRecordDocument } from '@/data/graphql/generated/operations/UpdateProjectTimeRecord'
import { hasSucceeded, sendOnce, sendRepeatable } from '@/data/http'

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

const fetchOwnRecords = async () => {
  const employeeIds = [getCurrentEmployeeId() ?? 0]
  const { projectManagement } = await fetchQuery(GetProjectTimeRecordsDocument, { employeeIds })
  return projectManagement?.timeRecords ?? []
}

/** Books a shift on a project. Resolves to whether that was done, as the other two changes do. */
export function useCreateProjectTimeRecord() {
  const [send, { loading: loadingCreate, client }] = useMutation(CreateProjectTimeRecordDocument)

  const create = async (
    variables: CreateProjectTimeRecordMutationVariables & { withSubprojects: boolean },
  ): Promise<boolean> => {
    const { attendanceShiftId, projectWorkerId } = variables
    const book = async () => {
      const { data } = await send({ variables })
      const payload = data?.projectManagementMutations?.createProjectmanagementTimeRecord
      return hasSucceeded(payload) ? payload.timeRecord : undefined
    }
    const isIt = (record: ProjectTimeRecord) =>
      record.attendanceShiftId === attendanceShiftId && record.projectWorker?.id === projectWorkerId
    const find = async () => (await fetchOwnRecords()).find(isIt)
    const record = await sendOnce<{ id: number } | null | undefined>(
      `shift ${attendanceShiftId} on project ${projectWorkerId}`,
      book,
      find,
    )
    if (!record) return false
    forgetTimeRecordLists(client.cache)
    await fetchAgain(client, record.id, variables.withSubprojects)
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
    const variables = { ...change, timeRecordId: timeRecord.id }
    const { data } = await sendRepeatable(() => send({ variables }))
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
    const remove = async () => {
      const { data } = await send({ variables: { projectTimeRecordId: timeRecord.id } })
      return hasSucceeded(data?.projectManagementMutations?.deleteProjectmanagementTimeRecord)
    }
    const isGone = async () => !(await fetchOwnRecords()).some(({ id }) => id === timeRecord.id) || undefined
    if (!(await sendOnce(`shift not on project ${timeRecord.id}`, remove, isGone))) return false
    client.cache.evict({ id: client.cache.identify({ ...timeRecord }) })
    return true
  }
  return { loadingDelete, deleteProjectTimeRecord }
}
