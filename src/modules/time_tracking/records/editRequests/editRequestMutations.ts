import type { ApolloClient } from '@apollo/client'

import { useTranslation } from '@/core/i18n'
import { useMutationInTime } from '@/data/graphql'
import {
  CreateAttendanceEditTimesheetRequestDocument,
  type CreateAttendanceEditTimesheetRequestMutationVariables,
} from '@/data/graphql/generated/operations/CreateAttendanceEditTimesheetRequest'
import { DeleteEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/DeleteEditTimesheetRequest'
import { FetchEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'
import { UpdateEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/UpdateEditTimesheetRequest'
import { hasSucceeded, joinErrors } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { EditRequestModel } from './'

/** Asks anew for the requests that are on screen, of a day or of all days. A failure leaves them as they are. */
const refreshRequests = async (client: ApolloClient) => {
  await client.refetchQueries({ include: [FetchEditTimesheetRequestDocument] }).catch(() => undefined)
}

/** Asks a manager for a change of the timesheet, and tells what came of the asking. */
export function useCreateEditTimesheetRequest() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [send, { loading, client }] = useMutationInTime(CreateAttendanceEditTimesheetRequestDocument)

  const createEditRequest = async (
    request: CreateAttendanceEditTimesheetRequestMutationVariables,
  ): Promise<boolean> => {
    try {
      const { data } = await send(request)
      const payload = data?.attendanceMutations?.createAttendanceEditTimesheetRequest
      if (!hasSucceeded(payload)) {
        showToast(joinErrors(payload?.errors) || t('common.error'), 'error')
        return false
      }
      showToast(t('screens.clock_in.edit_request.save_success'))
      await refreshRequests(client)
      return true
    } catch {
      showToast(t('common.error'), 'error')
      return false
    }
  }
  return { createEditRequest, loading }
}

/** Changes a request that waits. A failed call rejects. */
export function useUpdateEditTimesheetRequest() {
  const [send, { loading, client }] = useMutationInTime(UpdateEditTimesheetRequestDocument)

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
    const { data } = await send(variables)
    const payload = data?.attendanceMutations?.updateAttendanceEditTimesheetRequest
    if (!hasSucceeded(payload, payload?.editTimesheetRequest)) return false
    await refreshRequests(client)
    return true
  }
  return { updateEditRequest, loading }
}

/** Takes a request back, and tells what came of it. */
export function useDeleteEditTimesheetRequest() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [send, { loading, client }] = useMutationInTime(DeleteEditTimesheetRequestDocument)

  const deleteEditRequest = async (id: number): Promise<boolean> => {
    try {
      const { data } = await send({ id })
      const payload = data?.attendanceMutations?.deleteAttendanceEditTimesheetRequest
      if (!hasSucceeded(payload)) {
        showToast(joinErrors(payload?.errors) || t('common.error'), 'error')
        return false
      }
      await refreshRequests(client)
      showToast(t('screens.clock_in.edit_request.delete_success'))
      return true
    } catch {
      showToast(t('common.error'), 'error')
      return false
    }
  }
  return { deleteEditRequest, loading }
}
