/*
 * Drives useReceiptReading with a real WorkingCopy and a fake platform on which each test sets the
 * answers to the requests it expects. Navigation, toasts and loadForm are mocked. A test gets the
 * hook from open, hands it a receipt, and then looks at the working copy, at the requests in their
 * order, or at the two mock functions. Whether the save after a reading succeeds, fails or is left
 * out decides how the hook goes on, so the refusals steer each case.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'

import { t } from '@/core/i18n'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import type { ExpensableAttributes } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { buildExpensable } from '../../records/form/buildExpensable'
import { factsWith } from '../../records/testing/formFacts'
import { WorkingCopy } from '../../records/workingCopy/WorkingCopy'
import { useReceiptReading } from './useReceiptReading'

/**
 * Jest hoists jest.mock above these declarations and lets a factory refer only to outside
 * variables whose names begin with mock. The arrow functions in the factories put off reading them
 * until the hook runs.
 */
const mockReplaceScreen = jest.fn()
const mockToast = jest.fn()
let mockIsInFront = true
jest.mock('@/core/navigation', () => ({
  navigationRef: { isReady: () => false },
  ROUTES: { expensableFormScreen: 'ExpensableFormScreen' },
  // Two arrows, so that the flag is read when the hook asks and not when it renders: a test can
  // change it after open.
  useIsInFront: () => () => mockIsInFront,
  useReplaceScreen: () => mockReplaceScreen,
}))
jest.mock('@/orlim/organisms/ToastProvider', () => ({
  useToast: () => mockToast,
  useRevocableToast: () => mockToast,
}))
jest.mock('../../records/workingCopy/loadForm', () => ({
  loadStored: (id: number) => Promise.resolve({ attributes: { id } }), // nobody else has changed anything
}))

const scan = (name: string) => new LocalAttachment({ uri: `file:///${name}`, name, type: 'image/png' })
const signed = { id: 5, file: { id: 6, url: 'https://files.test/6', filename: 'Signed.pdf' } }
const create = 'POST /expenses/expensables/create_from_document'

async function open(attributes: Partial<ExpensableAttributes>) {
  const workingCopy = new WorkingCopy(attributes, factsWith())
  const { result } = await renderHook(() =>
    useReceiptReading({
      workingCopy,
      groupId: undefined,
      organization: 'aeat',
      tellFailure: useFailureToast(),
    }),
  )
  const add = async (name: string) => {
    // The handler returns nothing to wait for, so only isReading tells when a reading has ended.
    await act(() => result.current.onAddAttachments([scan(name)], true))
    await waitFor(() => expect(result.current.isReading).toBe(false))
  }
  return { workingCopy, result, add }
}

test('a form that stays after a reading shows what has come into it, until somebody changes that', async () => {
  const draft = { id: 7, resource_type: 'Expense', status: 'draft', creation_type: 'manual', amount: 1890 }
  fakePlatform({
    'POST /expenses/signed_documents': signed,
    'POST /expenses/expensables/7/update_from_document': { ...draft, merchant_name: 'Bar Sol', amount: 4235 },
    'PUT /expenses/expensables/7': refuse(500),
  })
  const { workingCopy, result, add } = await open(draft)
  // The refused PUT makes read return before replaceScreen, with the filled fields kept for
  // isAutofilled.
  await add('Scan.png')
  expect(mockReplaceScreen).not.toHaveBeenCalled()
  expect(workingCopy.expensable.get('amount')).toBe(1890)
  // The receipt says 4235, but the 1890 from before stays, so merchant_name alone counts as
  // filled. A function, since the marks compare with the expense as it is at each call.
  const marks = () => [result.current.isAutofilled('merchant_name'), result.current.isAutofilled('amount')]
  expect(marks()).toEqual([true, false])
  workingCopy.edit({ merchant_name: 'Bar Luna' })
  expect(marks()).toEqual([false, false])
})

test('a scan that was signed but couldn’t be read takes no later one from the expense', async () => {
  const { requests } = fakePlatform({ 'POST /expenses/signed_documents': signed, [create]: refuse(422) })
  const { workingCopy, add } = await open(buildExpensable().toJS())
  await add('Blurred.png')
  await add('Sharp.png')
  // After the refused create the expense is still new, so it is signedDocument that sends
  // Sharp.png to files.add instead of into a second reading.
  expect(workingCopy.files.added.map(({ name }) => name)).toEqual(['Sharp.png'])
  expect(requests.filter(({ call }) => call === create)).toHaveLength(1)
})

test('whoever has left an expense whose receipt can’t be read hears that it isn’t saved', async () => {
  fakePlatform({
    'POST /expenses/signed_documents': refuse(500),
    'POST /expenses/expensables/7/update_from_document': refuse(422),
  })
  const { add } = await open({ id: 7, resource_type: 'Expense', status: 'draft', creation_type: 'manual' })
  // In front, a stored expense would get the toast about an unreadable document; behind another
  // screen, read goes through complain. The refused signing has complained before, hence the look
  // at the last call.
  mockIsInFront = false
  await add('Blurred.png')
  expect(mockToast).toHaveBeenLastCalledWith(t('common.not_saved_yet'), 'warning')
})

test.each([
  ['a new expense', buildExpensable().toJS()],
  ['a draft', { id: 7, resource_type: 'Expense', status: 'draft', creation_type: 'manual' }],
] as const)(
  'what stands in %s when its first receipt has been read is saved with that',
  async (_, attributes) => {
    const read = { id: 7, resource_type: 'Expense', status: 'draft', merchant_name: 'Bar Sol', amount: 4235 }
    const { requests } = fakePlatform({
      [create]: read,
      'POST /expenses/expensables/7/update_from_document': read,
      'PUT /expenses/expensables/7': { ...read, merchant_name: 'Bar Luna' },
    })
    const { workingCopy, result } = await open(attributes)
    workingCopy.edit({ merchant_name: 'Bar Luna' })
    // Not through add: once the save has worked, isReading stays true until SHORTEST_READING is
    // over, while both requests are out earlier. The first brings Bar Sol, the second must still
    // carry Bar Luna.
    await act(() => result.current.onAddAttachments([scan('Lunch.png')], false))
    await waitFor(() => expect(requests).toHaveLength(2))
    expect(requests[1]).toMatchObject({ body: { merchant_name: 'Bar Luna' } })
  },
)

// Either case makes isToBeSaved false: a pending expense is no draft, and null over a stored 1890
// is a missing amount, even with a merchant_name beside it that could be saved.
test.each<[string, Partial<ExpensableAttributes>, Partial<ExpensableAttributes>]>([
  ['an expense that waits for a decision', { status: 'pending' }, { amount: 9900 }],
  ['a draft whose amount was emptied or can’t be read', {}, { amount: null, merchant_name: 'Bar Sol' }],
])('what somebody writes into %s is saved by their press alone', async (_, more, written) => {
  // Has to come before the reading, whose pause would otherwise run on the real clock.
  jest.useFakeTimers()
  const stored = { id: 7, resource_type: 'Expense', status: 'draft', amount: 1890, ...more }
  const { requests } = fakePlatform({
    'POST /expenses/expensables/7/update_from_document': stored,
    'PUT /expenses/expensables/7': stored,
  })
  const { workingCopy, result } = await open(stored)
  workingCopy.edit(written)
  await act(() => result.current.onAddAttachments([scan('Lunch.png')], false))
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(requests.map(({ call }) => call)).toEqual(['POST /expenses/expensables/7/update_from_document'])
  expect(workingCopy.expensable.get('amount')).toBe(written.amount)
  jest.useRealTimers()
})
