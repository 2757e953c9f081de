import { act, renderHook } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { fetchQuery } from '@/data/graphql'
import { HttpError, markEndedSession } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'

import { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'
import { useDecision } from './useDecision'

const mockShowToast = jest.fn()
jest.mock('@/core/analytics')
jest.mock('@/data/graphql')
jest.mock('@/orlim/organisms/ToastProvider', () => ({ useToast: () => mockShowToast }))
jest.mock('../../records/useInboxRequests', () => ({
  dropInboxRequest: jest.fn(),
  refreshInboxRequests: async () => undefined,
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
const request = requestWith('timeoff_6501_x')

const lost = () => Promise.reject(new HttpError('Network Error', { method: 'POST', url: '/x', session: 0 }))
const FAILED = ['The request could not be approved', 'error']
const APPROVED = ['The request has been approved', 'success']

beforeAll(() => initializeI18n())
beforeEach(() => {
  jest.useFakeTimers()
  mockShowToast.mockClear()
})
afterEach(() => void jest.useRealTimers())

/** What the inbox answers to who asks for it. */
const fillInbox = (answer: () => Promise<unknown>) =>
  jest.mocked(fetchQuery).mockImplementation(answer as never)
const holding = (requests: unknown[]) => async () => ({ notifications: { requests } })

/** Each of two quick presses of "Approve" asks for the same. */
async function openCard(...answers: (() => Promise<unknown>)[]) {
  const send = jest.spyOn(approvalsStore(), 'rpc').mockReset()
  send.mockResolvedValue([{ id: 7001 }] as never)
  for (const answer of answers) send.mockImplementationOnce(answer as never)
  const { result } = await renderHook(() => useDecision(request, 'time_off'))
  const press = () =>
    act(async () => {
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
  fillInbox(lost)
  const { send, press } = await openCard(lost)
  await press()
  fillInbox(holding([]))
  await press()
  expect(mockShowToast.mock.calls).toEqual([FAILED])
  expect(send).toHaveBeenCalledTimes(1)
})

test('who goes through the cards quickly has every press counted', async () => {
  const send = jest.spyOn(approvalsStore(), 'rpc').mockReset()
  send.mockResolvedValue([{ id: 7001 }] as never)
  const { result } = await renderHook(() => [
    useDecision(request, 'time_off'),
    useDecision(requestWith('timeoff_6502_x'), 'time_off'),
  ])
  await act(async () => {
    for (const card of result.current) void card.decide('approve')
    await jest.advanceTimersByTimeAsync(500)
  })
  expect(send).toHaveBeenCalledTimes(2)
})
