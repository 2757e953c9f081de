import { useMutation } from '@apollo/client/react'

import { useTranslation } from '@/core/i18n'
import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import {
  CreateAttendanceEditTimesheetRequestDocument,
  type CreateAttendanceEditTimesheetRequestMutationVariables,
} from '@/data/graphql/generated/operations/CreateAttendanceEditTimesheetRequest'
import { DeleteEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/DeleteEditTimesheetRequest'
import {
  FetchEditTimesheetRequestDocument,
  type FetchEditTimesheetRequestQueryVariables,
} from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'
import { UpdateEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/UpdateEditTimesheetRequest'
import { getComplaint, hasSucceeded, requireSuccess, sendOnce, sendRepeatable } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EditRequestModel } from './'

type NewRequest = CreateAttendanceEditTimesheetRequestMutationVariables

/** Asks anew for the requests that are on screen, of a day or of all days. A failure leaves them as they are. */
const refreshRequests = async () => {
  await graphqlClient.refetchQueries({ include: [FetchEditTimesheetRequestDocument] }).catch(() => undefined)
}

async function fetchRequests(variables: FetchEditTimesheetRequestQueryVariables) {
  const { attendance } = await fetchQuery(FetchEditTimesheetRequestDocument, variables)
  return attendance?.editTimesheetRequestsConnection.nodes ?? []
}

/** The request that waits and asks for just this. */
async function findPending({ employeeId, date, ...request }: NewRequest) {
  const waiting = await fetchRequests({ employeeIds: [employeeId], date, pending: true })
  const names = ['attendanceShiftId', 'requestType', 'clockIn', 'clockOut'] as const
  return waiting.find(known => names.every(name => (known[name] ?? null) === (request[name] ?? null)))
}

/** Only who has asked takes a request back: it stands among their own until then. */
async function findDeletion(id: number) {
  const own = await fetchRequests({ employeeIds: [getCurrentEmployeeId() ?? 0] })
  return own.some(request => request.id === id) ? undefined : true
}

/** Sends a change, and tells what came of it. */
function useTellingSend(success: 'save_success' | 'delete_success') {
  const { t } = useTranslation()
  const showToast = useToast()
  return async (...change: Parameters<typeof sendOnce<unknown>>): Promise<boolean> => {
    try {
      await sendOnce(...change)
    } catch (failure) {
      showToast(getComplaint(failure) ?? t('common.error'), 'error')
      return false
    }
    showToast(t(`screens.clock_in.edit_request.${success}`))
    await refreshRequests()
    return true
  }
}

/** Asks a manager for a change of the timesheet, and tells what came of the asking. */
export function useCreateEditTimesheetRequest() {
  const [send, { loading }] = useMutation(CreateAttendanceEditTimesheetRequestDocument)
  const sendAndTell = useTellingSend('save_success')

  const createEditRequest = (request: NewRequest) => {
    const create = async () => {
      const { data } = await send({ variables: request })
      return requireSuccess(data?.attendanceMutations?.createAttendanceEditTimesheetRequest)
    }
    return sendAndTell(`edit request ${JSON.stringify(request)}`, create, () => findPending(request))
  }
  return { createEditRequest, loading }
}

/** Changes a request that waits. A failed call rejects. */
export function useUpdateEditTimesheetRequest() {
  const [send, { loading }] = useMutation(UpdateEditTimesheetRequestDocument)

  const updateEditRequest = async (request: EditRequestModel): Promise<boolean> => {
    const { id, clockIn, clockOut, employeeId, ...attributes } = request.toJS()
    if (!id || !employeeId) return false
    const variables = {
      id,
      employeeId,
      clockIn: clockIn ?? '',
      clockOut: clockOut ?? '',
      locationType: attributes.locationType,
      observations: attributes.observations,
      timeSettingsBreakConfigurationId: attributes.timeSettingsBreakConfigurationId,
    }
    const { data } = await sendRepeatable(() => send({ variables }))
    const payload = data?.attendanceMutations?.updateAttendanceEditTimesheetRequest
    if (!hasSucceeded(payload, payload?.editTimesheetRequest)) return false
    await refreshRequests()
    return true
  }
  return { updateEditRequest, loading }
}

/** Takes a request back, and tells what came of it. */
export function useDeleteEditTimesheetRequest() {
  const [send, { loading }] = useMutation(DeleteEditTimesheetRequestDocument)
  const sendAndTell = useTellingSend('delete_success')

  const deleteEditRequest = (id: number) => {
    const remove = async () => {
      const { data } = await send({ variables: { id } })
      return requireSuccess(data?.attendanceMutations?.deleteAttendanceEditTimesheetRequest)
    }
    return sendAndTell(`no edit request ${id}`, remove, () => findDeletion(id))
  }
  return { deleteEditRequest, loading }
}
