import { act, renderHook } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { markEndedSession } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'

import { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'
import { useDecision } from './useDecision'

const mockShowToast = jest.fn()
jest.mock('@/core/analytics')
jest.mock('@/orlim/organisms/ToastProvider', () => ({ useToast: () => mockShowToast }))
jest.mock('../../records/useInboxRequests', () => ({ refreshInboxRequests: async () => undefined }))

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

type Send = (name: string, body?: object, options?: { signal?: AbortSignal }) => Promise<unknown>

/** What a call that was given up gives, as the transport does it. */
const neverAnswered: Send = (_name, _body, { signal } = {}) =>
  new Promise(resolve => signal?.addEventListener('abort', () => resolve({})))

beforeAll(() => initializeI18n())
beforeEach(() => void jest.useFakeTimers())
afterEach(() => void jest.useRealTimers())

test.each<[string, Send]>([
  ['refused', () => Promise.reject(new Error('No'))],
  ['sent in a session that has ended', () => Promise.resolve(markEndedSession({}))],
  ['never answered', neverAnswered],
])('a decision that was %s is told as failed, and the next press works', async (_how, fail) => {
  mockShowToast.mockClear()
  const send = jest
    .spyOn(approvalsStore(), 'rpc')
    .mockReset()
    .mockImplementationOnce(fail as never)
  send.mockResolvedValue([{ id: 7001 }] as never)
  const { result } = await renderHook(() => useDecision(request, 'time_off'))
  const press = () =>
    act(async () => {
      void result.current.decide('approve')
      void result.current.decide('approve')
      await jest.advanceTimersByTimeAsync(20_000)
    })

  await press()
  expect(send).toHaveBeenCalledTimes(1)
  expect(mockShowToast.mock.calls).toEqual([['The request could not be approved', 'error']])
  await press()
  expect(send).toHaveBeenCalledTimes(2)
  expect(mockShowToast).toHaveBeenLastCalledWith('The request has been approved', 'success')
  expect(send.mock.lastCall?.slice(0, 2)).toEqual([
    '/materialized_approval_flows/bulk_approve',
    { materialized_approval_flow_ids: ['7001'], materialized_step_approver_ids: ['6501'] },
  ])
})

test('the second half of a double press doesn’t approve what has come up in the place of the first', async () => {
  const send = jest.spyOn(approvalsStore(), 'rpc').mockReset()
  send.mockResolvedValue([{ id: 7001 }] as never)
  const { result } = await renderHook(() => [
    useDecision(request, 'time_off'),
    useDecision(requestWith('timeoff_6502_x'), 'time_off'),
  ])
  const press = (card: number) =>
    act(async () => {
      void result.current[card]?.decide('approve')
      await jest.advanceTimersByTimeAsync(500)
    })

  await press(0)
  await press(1)
  expect(send).toHaveBeenCalledTimes(1)
  await press(1)
  expect(send).toHaveBeenCalledTimes(2)
})
