import type { ApolloCache, ApolloClient } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { CreateProjectTimeRecordDocument } from '@/data/graphql/generated/operations/CreateProjectTimeRecord'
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
const fetchAgain = (client: ApolloClient, id: number, withSubprojects = false) =>
  client
    .query({
      query: GetProjectTimeRecordsDocument,
      variables: { projectIds: [id], withSubprojects },
      fetchPolicy: 'network-only',
    })
    .catch(() => undefined)

const fetchOwnRecords = async (withSubprojects = false) => {
  const question = { employeeIds: [getCurrentEmployeeId() ?? 0], withSubprojects }
  const { projectManagement } = await fetchQuery(GetProjectTimeRecordsDocument, question)
  return projectManagement?.timeRecords ?? []
}

/** A shift's booking on a project, as far as there is one. */
type Booked = Partial<Pick<ProjectTimeRecord, 'id'>>

interface Booking {
  projectWorkerId: number
  subprojectId?: number | null
  withSubprojects: boolean
}

/**
 * Books a shift on a project, or by null on none. Each choice waits for what comes of the one before, or that might be what
 * stays in the end. A failure rejects.
 */
export function useBookShift() {
  const [create, { client }] = useMutation(CreateProjectTimeRecordDocument)
  const [update] = useMutation(UpdateProjectTimeRecordDocument)
  const { deleteProjectTimeRecord } = useDeleteProjectTimeRecord()

  return async (attendanceShiftId: number, known: Booked, booking: Booking | null): Promise<void> => {
    const put = async ({ id }: Booked): Promise<Booked> => {
      if (!booking) {
        if (id && !(await deleteProjectTimeRecord(id))) throw new Refusal('The shift stays on its project')
        return {}
      }
      if (id) {
        const send = () => update({ variables: { ...booking, timeRecordId: id } })
        const { data } = await sendRepeatable(`project time record ${id}`, send)
        const payload = data?.projectManagementMutations?.updateProjectWorkerProjectmanagementTimeRecord
        requireSuccess(payload, payload?.timeRecord)
        return { id }
      }
      const { data } = await create({ variables: { ...booking, attendanceShiftId } })
      const payload = data?.projectManagementMutations?.createProjectmanagementTimeRecord
      requireSuccess(payload, payload?.timeRecord)
      return { id: payload?.timeRecord?.id }
    }
    const find = async (): Promise<Booked | undefined> => {
      const records = await fetchOwnRecords(booking?.withSubprojects)
      const ofShift = records.filter(record => record.attendanceShiftId === attendanceShiftId)
      if (!booking) return ofShift.length === 0 ? {} : undefined
      return ofShift.find(
        ({ projectWorker, subproject }) =>
          projectWorker?.id === booking.projectWorkerId &&
          (subproject?.id ?? null) === (booking.subprojectId ?? null),
      )
    }
    const steps = { create: () => put(known), find, change: put }
    const { id } = await createOnce(`project of shift ${attendanceShiftId}`, booking, steps)
    if (!id) return
    if (id !== known.id) forgetTimeRecordLists(client.cache)
    await fetchAgain(client, id, booking?.withSubprojects)
  }
}

/** Resolves to whether the booking is gone. */
export function useDeleteProjectTimeRecord() {
  const [send, { client }] = useMutation(DeleteProjectTimeRecordDocument)

  const deleteProjectTimeRecord = async (id: number): Promise<boolean> => {
    const remove = async () => {
      const { data } = await send({ variables: { projectTimeRecordId: id } })
      return hasSucceeded(data?.projectManagementMutations?.deleteProjectmanagementTimeRecord)
    }
    const isGone = async () => !(await fetchOwnRecords()).some(record => record.id === id) || undefined
    if (!(await sendOnce(`shift not on project ${id}`, remove, isGone))) return false
    client.cache.evict({ id: client.cache.identify({ __typename: 'ProjectManagementTimeRecord', id }) })
    return true
  }

  /** The same for a shift whose booking nobody could tell so far. */
  const deleteBookingOf = async (shiftId: number) => {
    const records = await fetchOwnRecords()
    const booked = records.find(({ attendanceShiftId }) => attendanceShiftId === shiftId)
    return !booked || deleteProjectTimeRecord(booked.id)
  }
  return { deleteProjectTimeRecord, deleteBookingOf }
}
