import { CombinedGraphQLErrors } from '@apollo/client/errors'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import {
  CreateAttendanceEditTimesheetRequestDocument,
  type CreateAttendanceEditTimesheetRequestMutationVariables,
} from '@/data/graphql/generated/operations/CreateAttendanceEditTimesheetRequest'
import { DeleteEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/DeleteEditTimesheetRequest'
import { FetchEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'
import { UpdateEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/UpdateEditTimesheetRequest'
import {
  currentSession,
  getComplaint,
  getMessage,
  mayHaveArrived,
  Refusal,
  requireSession,
  requireSuccess,
  saveOverLatest,
  sendRepeatable,
} from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import {
  type EditRequestAttributes,
  EditRequestModel,
  editRequestStore,
  REQUEST_TYPE,
} from './EditRequestModel'

type Wish = CreateAttendanceEditTimesheetRequestMutationVariables

/** Asks anew for the requests that are on screen, of a day or of all days. A failure leaves them as they are. */
const refreshRequests = async () => {
  await graphqlClient.refetchQueries({ include: [FetchEditTimesheetRequestDocument] }).catch(() => undefined)
}

/** What a request asks for, without its id and what became of it. Work has no kind of break, and a break no place. */
const toWish = (request: Partial<EditRequestAttributes>): Wish => ({
  attendanceShiftId: request.attendanceShiftId,
  clockIn: request.clockIn,
  clockOut: request.clockOut,
  date: request.date,
  employeeId: request.employeeId ?? 0,
  observations: request.observations,
  reason: request.reason,
  requestType: request.requestType ?? REQUEST_TYPE.updateShift,
  workable: request.workable,
  ...(request.workable
    ? { locationType: request.locationType }
    : { timeSettingsBreakConfigurationId: request.timeSettingsBreakConfigurationId }),
})

/** Tells a new entry from the others: nobody works twice at the same time. */
const TIMES = ['attendanceShiftId', 'date', 'clockIn', 'clockOut'] as const
/** What no update can change. */
const FIXED = ['date', 'requestType', 'workable'] as const
const ALL = [...TIMES, ...FIXED, 'observations', 'locationType', 'timeSettingsBreakConfigurationId'] as const

const agreeOn = (names: readonly (keyof Wish)[], one: Partial<Wish>, other: Partial<Wish>) =>
  names.every(name => (one[name] || null) === (other[name] || null))

/** What is sent about one entry goes in turn. New entries share a queue: one may be moved to another's day. */
const queueOf = (draft: EditRequestModel) =>
  `requests about ${draft.get('attendanceShiftId') || 'new entries'}`

/** The draft's request as it was sent or answered last, for all the forms that know it by the same id. */
const lastKnown = (draft: EditRequestModel) => editRequestStore().get(draft.id) ?? draft

/**
 * Looks for what waits for a manager by now, and is about the draft's entry. A new entry is known by its request's id, or by
 * its times where another request has taken its place.
 */
async function findWaiting(draft: EditRequestModel, session: number) {
  requireSession(session) // also when a step has failed for that: the next one would be the next person's
  const { id, employeeId = 0, attendanceShiftId } = draft.toJS()
  const variables = { employeeIds: [employeeId], shiftId: attendanceShiftId }
  const { attendance } = await fetchQuery(FetchEditTimesheetRequestDocument, variables)
  const requests = attendance?.editTimesheetRequestsConnection.nodes ?? []
  editRequestStore().add(requests)
  const own = requests.find(request => request.id === id)
  if (typeof own?.approved === 'boolean') {
    draft.receive(own)
    throw new Refusal() // the form shows by now what was decided
  }
  const waiting = requests.filter(({ approved }) => typeof approved !== 'boolean')
  if (own) return own
  if (attendanceShiftId) return waiting[0] // only that entry was asked about
  const findLike = (wish: Partial<Wish>) => waiting.find(request => agreeOn(TIMES, request, wish))
  return findLike(lastKnown(draft).committedAttributes) ?? findLike(draft.toJS())
}

/** A refusal may only say that it had gone before. */
async function takeBack(draft: EditRequestModel, id: number, session: number) {
  try {
    const data = await mutate(DeleteEditTimesheetRequestDocument, { id })
    requireSuccess(data?.attendanceMutations?.deleteAttendanceEditTimesheetRequest)
  } catch (failure) {
    if ((await findWaiting(draft, session))?.id === id) throw failure
  }
}

async function create(wish: Wish) {
  const data = await mutate(CreateAttendanceEditTimesheetRequestDocument, wish)
  const payload = data?.attendanceMutations?.createAttendanceEditTimesheetRequest
  requireSuccess(payload)
  requireSuccess(payload?.editTimesheetRequest)
}

/**
 * Makes the earlier request anew once the one in its place was refused. It tries again after silence: whoever doesn't save a
 * second time would be left without any.
 */
function putBack(wish: Wish, session: number) {
  const draft = new EditRequestModel(wish)
  const follow = async () => (await findWaiting(draft, session)) !== undefined
  return saveOverLatest({ follow, send: () => create(wish), isAwaited: () => false })
}

async function update(id: number, wish: Wish) {
  const data = await mutate(UpdateEditTimesheetRequestDocument, {
    ...wish,
    id,
    clockIn: wish.clockIn ?? '',
    clockOut: wish.clockOut ?? '',
    observations: wish.observations ?? '', // null would leave an earlier note
  }).catch((failure: unknown) => {
    throw CombinedGraphQLErrors.is(failure) ? new Refusal(failure.message) : failure // an update has no other words
  })
  requireSuccess(data?.attendanceMutations?.updateAttendanceEditTimesheetRequest?.editTimesheetRequest)
}

/**
 * Brings what waits for a manager to what the draft says, as far as somebody has touched it there. An update can't change all
 * of it: then a new request takes the place of the earlier one, which stands again if the platform refuses the new one.
 */
function save(draft: EditRequestModel): Promise<void> {
  let waiting: Awaited<ReturnType<typeof findWaiting>>
  let isNewOneSent = false
  const session = currentSession()

  const follow = async () => {
    const latest = await findWaiting(draft, session)
    if (!latest) return false // an earlier one stays known: this save may have taken it back unheard
    waiting = latest
    if (draft.touched.has('clockIn')) draft.touched.add(['date']) // a time means nothing without its day
    const news = { ...latest, id: draft.id, requestType: draft.toJS().requestType }
    lastKnown(draft).follow(news)
    draft.follow(news)
    return agreeOn(ALL, latest, toWish(draft.toJS()))
  }
  const send = async () => {
    const [wish, earlier] = [toWish(draft.toJS()), waiting]
    if (earlier && agreeOn(FIXED, earlier, wish)) {
      await update(earlier.id, wish)
      return lastKnown(draft).follow(wish)
    }
    if (earlier) await takeBack(draft, earlier.id, session)
    lastKnown(draft).follow(wish) // not before: as long as the earlier one is there, it is known by its own times
    isNewOneSent = true
    try {
      await create(wish)
    } catch (failure) {
      // The earlier one is gone: whatever waits now is the new one, which was made unheard.
      if (!earlier || (mayHaveArrived(failure) && (await findWaiting(draft, session)))) throw failure
      lastKnown(draft).follow(toWish(earlier))
      await putBack(toWish(earlier), session)
      throw failure
    }
  }
  return saveOverLatest({ record: queueOf(draft), follow, send, isAwaited: () => isNewOneSent })
}

function withdraw(draft: EditRequestModel): Promise<unknown> {
  const session = currentSession()
  return sendRepeatable(queueOf(draft), async () => {
    const waiting = await findWaiting(draft, session)
    if (waiting) await takeBack(draft, waiting.id, session)
  })
}

/** Asks a manager for a change of the timesheet, or takes that back, and tells what came of it. */
export function useEditRequestMutations() {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()

  const tellOutcome = async (
    draft: EditRequestModel,
    change: Promise<unknown>,
    success: 'save_success' | 'delete_success',
  ): Promise<boolean> => {
    tellFailure.takeBack()
    try {
      await change
    } catch (failure) {
      const complaint = getComplaint(failure)
      log(getMessage(failure) ?? complaint ?? t('common.error'))
      tellFailure(complaint)
      // What may have arrived can be put back. Else somebody has decided meanwhile, or an earlier one stands anew.
      if (mayHaveArrived(failure)) draft.touched.sendAnyway()
      else void refreshRequests()
      return false
    }
    showToast(t(`screens.clock_in.edit_request.${success}`))
    await refreshRequests()
    return true
  }
  return {
    saveEditRequest: (draft: EditRequestModel) => tellOutcome(draft, save(draft), 'save_success'),
    deleteEditRequest: (draft: EditRequestModel) => tellOutcome(draft, withdraw(draft), 'delete_success'),
  }
}
