/*
 * Runs useDecision against a mocked inbox and a replaced approvals rpc, so that what is sent, the
 * toasts and the changes to the inbox lists can be counted. openCard queues the answers to come
 * and hands back a press that decides twice; fillInbox sets what the inbox says if it is asked.
 * Timers are fake, so time moves just where a test advances it.
 */
import { act, renderHook } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { pause } from '@/core/network'
import { fetchQuery } from '@/data/graphql'
import { HttpError, markEndedSession } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'
import { dropInboxRequests, refreshInboxRequests } from '@/data/stores/notifications'

import { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'
import { useDecision } from './useDecision'

const mockShowToast = jest.fn()
jest.mock('@/core/analytics')
jest.mock('@/data/graphql')
jest.mock('@/orlim/organisms/ToastProvider', () => ({ useToast: () => mockShowToast }))
jest.mock('@/data/stores/notifications', () => ({
  dropInboxRequests: jest.fn(),
  refreshInboxRequests: jest.fn(),
}))

const requestWith = (id: string) =>
  new InboxRequestListItemModel(
    {
      id,
      resourceIdentifier: 7001,
      text: 'Time off',
      type: 'timeoff_leave_approvals',
      actionUrl: null,
      avatarAccessIdentifier: null,
      description: null,
      dueDate: null,
      icon: null,
      remoteUrl: null,
      resourceCreatedAt: null,
    },
    '2026-05-20',
  )
/**
 * The expected call further down takes '6501' from the middle of this id and '7001' from
 * resourceIdentifier, so the three have to change together.
 */
const request = requestWith('timeoff_6501_x')

const lost = () => Promise.reject(new HttpError('Network Error', { method: 'POST', url: '/x', session: 0 }))
const FAILED = ['The request could not be approved', 'error']
const APPROVED = ['The request has been approved', 'success']

beforeAll(() => initializeI18n())
beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => void jest.useRealTimers())

/** What the inbox answers to who asks for it. */
const fillInbox = (answer: () => Promise<unknown>) =>
  jest.mocked(fetchQuery).mockImplementation(answer as never)
const holding = (requests: unknown[]) => async () => ({ notifications: { requests } })

/** Each of two quick presses of "Approve" asks for the same. */
async function openCard(...answers: (() => Promise<unknown>)[]) {
  // clearAllMocks leaves implementations in place, so mockReset is what drops answers that an
  // earlier test queued and did not use. Queued answers go first; after them rpc falls back to a
  // success.
  const send = jest.spyOn(approvalsStore(), 'rpc').mockReset()
  send.mockResolvedValue([{ id: 7001 }] as never)
  for (const answer of answers) send.mockImplementationOnce(answer as never)
  const { result } = await renderHook(() => useDecision(request, 'time_off'))
  const press = () =>
    act(async () => {
      // Both calls come before any answer, and the tests expect a single rpc from them.
      void result.current.decide('approve')
      void result.current.decide('approve')
      await jest.advanceTimersByTimeAsync(1000)
    })
  return { send, press }
}

test.each([
  ['refused', () => Promise.reject(['No'])],
  ['sent in a session that has ended', async () => markEndedSession({})],
  ['lost on its way', lost],
])('a decision that was %s is told as failed, and the next press works', async (_how, fail) => {
  // The request is still in the inbox, so the failure is told. The second press then meets the
  // default success.
  fillInbox(holding([request]))
  const { send, press } = await openCard(fail)
  await press()
  expect(send).toHaveBeenCalledTimes(1)
  expect(mockShowToast.mock.calls).toEqual([FAILED])
  await press()
  expect(send).toHaveBeenCalledTimes(2)
  expect(mockShowToast).toHaveBeenLastCalledWith(...APPROVED)
  expect(send.mock.lastCall).toEqual([
    '/materialized_approval_flows/bulk_approve',
    { materialized_approval_flow_ids: ['7001'], materialized_step_approver_ids: ['6501'] },
  ])
})

test('a question that is gone after a lost answer just goes: others may have settled it, and otherwise', async () => {
  fillInbox(holding([]))
  const { press } = await openCard(lost)
  await press()
  expect(mockShowToast).not.toHaveBeenCalled()
})

test('so does one that is gone by the next press', async () => {
  // Neither the decision nor the inbox gets an answer here, so the first press is told as failed.
  // By the second the inbox is empty, and nothing more is sent or shown.
  fillInbox(lost)
  const { send, press } = await openCard(lost)
  await press()
  fillInbox(holding([]))
  await press()
  expect(mockShowToast.mock.calls).toEqual([FAILED])
  expect(send).toHaveBeenCalledTimes(1)
})

test('who goes through the cards quickly has every press counted, as none of them moves before the last answer', async () => {
  const send = jest.spyOn(approvalsStore(), 'rpc').mockReset()
  const answerAfter = (delay: number) => async () => {
    await pause(delay)
    return [{ id: 7001 }] as never
  }
  // Answers come at 500 ms (refused), 1000 ms and 2000 ms. The looks fall at 600, 1200, 2100 and
  // 3100 ms: at 1200 the second is answered but still busy, at 2100 both taken ones are dropped
  // with one refresh, and by 3100 none is busy.
  send.mockImplementationOnce(() => answerAfter(500)().then(() => Promise.reject(['No'])))
  send.mockImplementationOnce(answerAfter(1000)).mockImplementationOnce(answerAfter(2000))
  const ids = ['timeoff_6501_x', 'timeoff_6502_x', 'timeoff_6503_x']
  const { result, rerender } = await renderHook(() => ids.map(id => useDecision(requestWith(id), 'time_off')))
  // The hook isn't drawn in an observer here, so the rerender is what reads decisionUnderWay anew.
  // Calls of the mocks add up over the looks, which makes gone and lists totals.
  const look = async (later: number) => {
    await act(() => jest.advanceTimersByTimeAsync(later))
    await rerender(undefined)
    return {
      busy: ids.filter((_id, index) => result.current[index]?.decisionUnderWay),
      gone: ids.filter(id =>
        jest.mocked(dropInboxRequests).mock.calls.some(([isMeant]) => isMeant({ id } as never)),
      ),
      lists: jest.mocked(refreshInboxRequests).mock.calls.length,
    }
  }
  for (const card of result.current) void card.decide('approve')

  const [, ...taken] = ids
  expect(await look(600)).toEqual({ busy: taken, gone: [], lists: 0 })
  expect(send).toHaveBeenCalledTimes(3)
  expect(await look(600)).toEqual({ busy: taken, gone: [], lists: 0 })
  expect(await look(900)).toEqual({ busy: taken, gone: taken, lists: 1 })
  expect(await look(1000)).toEqual({ busy: [], gone: taken, lists: 1 })
})
