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
import {
  createOnce,
  getComplaint,
  hasSucceeded,
  mayHaveArrived,
  requireSuccess,
  sendOnce,
  sendRepeatable,
} from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import {
  type EditRequestAttributes,
  EditRequestModel,
  editRequestStore,
  REQUEST_TYPE,
} from './EditRequestModel'

type NewRequest = CreateAttendanceEditTimesheetRequestMutationVariables

/** Asks anew for the requests that are on screen, of a day or of all days. A failure leaves them as they are. */
const refreshRequests = async () => {
  await graphqlClient.refetchQueries({ include: [FetchEditTimesheetRequestDocument] }).catch(() => undefined)
}

async function fetchRequests(variables: FetchEditTimesheetRequestQueryVariables) {
  const { attendance } = await fetchQuery(FetchEditTimesheetRequestDocument, variables)
  return attendance?.editTimesheetRequestsConnection.nodes ?? []
}

/** What people choose in a request. An edit of any of them makes it another one. */
const WISHES = [
  'attendanceShiftId',
  'requestType',
  'clockIn',
  'clockOut',
  'workable',
  'observations',
  'locationType',
  'timeSettingsBreakConfigurationId',
] as const

/** The request that waits and asks for just this. */
async function findPending({ employeeId, date, ...request }: NewRequest) {
  const waiting = await fetchRequests({ employeeIds: [employeeId], date, pending: true })
  return waiting.find(known => WISHES.every(name => (known[name] || null) === (request[name] || null)))
}

/** What a request asks for, without its id and what became of it. */
const toWish = (request: Partial<EditRequestAttributes>): NewRequest => ({
  attendanceShiftId: request.attendanceShiftId,
  clockIn: request.clockIn,
  clockOut: request.clockOut,
  date: request.date,
  employeeId: request.employeeId ?? 0,
  locationType: request.locationType,
  observations: request.observations,
  reason: request.reason,
  requestType: request.requestType ?? REQUEST_TYPE.updateShift,
  timeSettingsBreakConfigurationId: request.timeSettingsBreakConfigurationId,
  workable: request.workable,
})

/** Takes over what an earlier save has changed meanwhile: a request is always sent whole, and would undo that. */
const followLatest = (request: EditRequestModel) =>
  request.follow(editRequestStore().get(request.id)?.committedAttributes ?? {})

/** True once the request is gone. People take back only their own requests, so it is looked for among those. */
async function findDeletion(id: number) {
  const own = await fetchRequests({ employeeIds: [getCurrentEmployeeId() ?? 0] })
  return own.some(request => request.id === id) ? undefined : true
}

/** Waits for a change, and tells what came of it. */
function useTellOutcome(success: 'save_success' | 'delete_success') {
  const { t } = useTranslation()
  const showToast = useToast()
  return async (change: Promise<unknown>): Promise<boolean> => {
    try {
      await change
    } catch (failure) {
      showToast(getComplaint(failure) ?? t('common.error'), 'error')
      if (!mayHaveArrived(failure)) void refreshRequests() // somebody has decided meanwhile, or an earlier one stands anew
      return false
    }
    showToast(t(`screens.clock_in.edit_request.${success}`))
    await refreshRequests()
    return true
  }
}

function useTakeBack() {
  const [send, { loading }] = useMutation(DeleteEditTimesheetRequestDocument)

  const takeBack = (id: number) => {
    const remove = async () => {
      try {
        const { data } = await send({ variables: { id } })
        return !!requireSuccess(data?.attendanceMutations?.deleteAttendanceEditTimesheetRequest)
      } catch (failure) {
        if (!mayHaveArrived(failure) && (await findDeletion(id))) return true // it had gone before
        throw failure
      }
    }
    return sendOnce(`no edit request ${id}`, remove, () => findDeletion(id))
  }
  return { takeBack, loading }
}

/** Asks a manager for a change of the timesheet, and tells what came of the asking. */
export function useCreateEditTimesheetRequest() {
  const [send, { loading }] = useMutation(CreateAttendanceEditTimesheetRequestDocument)
  const { takeBack } = useTakeBack()
  const tellOutcome = useTellOutcome('save_success')

  const ask = async (request: NewRequest) => {
    const { data } = await send({ variables: request })
    const payload = data?.attendanceMutations?.createAttendanceEditTimesheetRequest
    requireSuccess(payload)
    return { id: requireSuccess(payload?.editTimesheetRequest).id }
  }

  /**
   * Makes a new request in place of an earlier one, as an update can change neither its kind nor its day. If the new one is
   * refused, the earlier one is made once more, and the draft gets its new id.
   */
  const replace = async (id: number, earlier: NewRequest, request: NewRequest, draft: object) => {
    await takeBack(id)
    try {
      return await ask(request)
    } catch (failure) {
      const arrived = mayHaveArrived(failure) && (await findPending(request))
      if (arrived) return arrived
      const standing = await ask(earlier)
      if (draft instanceof EditRequestModel) draft.receive(standing)
      throw failure
    }
  }

  /** The draft tells apart what is asked for as new. About an entry that is there, only one request can wait. */
  const createEditRequest = (draft: object, request: NewRequest, create = () => ask(request)) => {
    const { attendanceShiftId } = request
    const thing = attendanceShiftId ? `request about shift ${attendanceShiftId}` : draft
    const creation = createOnce(thing, request, {
      create,
      find: () => findPending(request),
      change: ({ id }, earlier) => replace(id, earlier, request, draft),
    })
    return tellOutcome(creation)
  }

  /** For a request that waits and is about another day by now. */
  const moveEditRequest = (draft: EditRequestModel) => {
    followLatest(draft)
    const [request, earlier] = [toWish(draft.toJS()), toWish(draft.committedAttributes)]
    return createEditRequest(draft, request, () => replace(draft.id ?? 0, earlier, request, draft))
  }
  return { createEditRequest, moveEditRequest, loading }
}

/** Changes a request that waits. A failed call rejects. */
export function useUpdateEditTimesheetRequest() {
  const [send, { loading }] = useMutation(UpdateEditTimesheetRequestDocument)

  const updateEditRequest = async (request: EditRequestModel): Promise<boolean> => {
    const { id, employeeId } = request.toJS()
    if (!id || !employeeId) return false
    const update = () => {
      followLatest(request)
      const { clockIn, clockOut, locationType, observations, timeSettingsBreakConfigurationId } =
        request.toJS()
      const times = { clockIn: clockIn ?? '', clockOut: clockOut ?? '' }
      return send({
        variables: { id, employeeId, ...times, locationType, observations, timeSettingsBreakConfigurationId },
      })
    }
    const { data } = await sendRepeatable(`edit request ${id}`, update)
    const updated = data?.attendanceMutations?.updateAttendanceEditTimesheetRequest?.editTimesheetRequest
    if (!hasSucceeded(updated)) return false
    editRequestStore().add(updated)
    await refreshRequests()
    return true
  }
  return { updateEditRequest, loading }
}

/** Takes a request back, and tells what came of it. */
export function useDeleteEditTimesheetRequest() {
  const { takeBack, loading } = useTakeBack()
  const tellOutcome = useTellOutcome('delete_success')
  return { deleteEditRequest: (id: number) => tellOutcome(takeBack(id)), loading }
}
