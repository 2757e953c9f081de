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
import { createOnce, hasSucceeded, Refusal, requireSuccess, sendOnce, sendRepeatable } from '@/data/http'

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

type Booked = Pick<ProjectTimeRecord, 'id'>

const fetchOwnRecords = async (withSubprojects = false) => {
  const question = { employeeIds: [getCurrentEmployeeId() ?? 0], withSubprojects }
  const { projectManagement } = await fetchQuery(GetProjectTimeRecordsDocument, question)
  return projectManagement?.timeRecords ?? []
}

/** Books a shift on a project. Resolves to whether that was done, as the other two changes do. */
export function useCreateProjectTimeRecord() {
  const [send, { loading: loadingCreate, client }] = useMutation(CreateProjectTimeRecordDocument)
  const { updateProjectTimeRecord } = useUpdateProjectTimeRecord()

  const create = async (
    variables: CreateProjectTimeRecordMutationVariables & { withSubprojects: boolean },
  ): Promise<boolean> => {
    const { attendanceShiftId, ...booking } = variables
    const { projectWorkerId, subprojectId, withSubprojects } = booking
    const book = async () => {
      const { data } = await send({ variables })
      const payload = data?.projectManagementMutations?.createProjectmanagementTimeRecord
      requireSuccess(payload, payload?.timeRecord)
      return payload?.timeRecord as Booked // it has just been proven to be there
    }
    const isIt = (record: ProjectTimeRecord) =>
      record.attendanceShiftId === attendanceShiftId &&
      record.projectWorker?.id === projectWorkerId &&
      (record.subproject?.id ?? null) === (subprojectId ?? null)
    const record = await createOnce<typeof booking, Booked>(
      `project of shift ${attendanceShiftId}`,
      booking,
      {
        create: book,
        find: async () => (await fetchOwnRecords(withSubprojects)).find(isIt),
        change: async timeRecord => {
          if (await updateProjectTimeRecord({ timeRecord, ...booking })) return timeRecord
          throw new Refusal('The booking was not changed')
        },
      },
    )
    forgetTimeRecordLists(client.cache)
    await fetchAgain(client, record.id, withSubprojects)
    return true
  }
  return { loadingCreate, create }
}

interface Update {
  timeRecord: Booked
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
