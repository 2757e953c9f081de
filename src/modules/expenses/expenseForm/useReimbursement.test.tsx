/*
 * Renders useReimbursement in an empty observer component and follows the amount paid back as the
 * working copy changes. An edit may leave an exchange without a rate; the hook then asks through
 * graphqlClient, whose mutate is spied on, and hands the answer to the copy, which works out the
 * amount. The clock is fake, so a test has to call wait before an answer can be expected.
 */
import { act, render } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'

import { graphqlClient } from '@/data/graphql'
import type { ExpensableAttributes } from '@/data/stores/expenses'
import { type AppStateName, appState } from '@/platform/appState'

import { factsWith, openField } from '../records/testing/formFacts'
import type { FormFacts } from '../records/workingCopy'
import { WorkingCopy } from '../records/workingCopy/WorkingCopy'
import { useReimbursement } from './useReimbursement'

const fields = ['exchange_rate', 'reimbursable_currency', 'reimbursable_amount']
const facts = {
  ...factsWith(...fields.map(name => openField(name, { fieldType: 'cents' }))),
  legalEntityCurrency: 'EUR',
}
/**
 * 1001 cents don't convert evenly: at 1.1 they make 1101.1, and the tests expect 1101.
 */
const dinner = {
  resource_type: 'Expense',
  status: 'draft',
  amount: 1001,
  currency: 'USD',
  effective_on: '2026-05-20',
  payment: 'reimbursable',
} satisfies Partial<ExpensableAttributes>

const convert = jest.spyOn(graphqlClient, 'mutate')
/**
 * The rate travels as an amount in cents, so 1.2 is sent as 1,200,000.
 */
const rateOf = (rate: number) => ({
  data: {
    financeMutations: { convertFinanceMoney: { money: { money: { cents: rate * 1_000_000 } } } },
  },
})
/** Past the pause before a rate is asked for. */
const wait = () => act(() => jest.advanceTimersByTimeAsync(600))

beforeEach(() => {
  jest.useFakeTimers()
  // The spy is shared by all tests, so the reset also empties its calls: checks that nothing was
  // asked count from the start of their own test.
  convert.mockReset().mockResolvedValue(rateOf(1.1))
})
afterEach(() => jest.useRealTimers())

async function open(attributes: Partial<ExpensableAttributes>, copy = new WorkingCopy(attributes, facts)) {
  // Each render writes the hook's latest answer into this one object, so a test can go on reading
  // form after an edit without rendering again. Taking the fields out of it early would freeze
  // them.
  const form = { copy } as { copy: WorkingCopy } & ReturnType<typeof useReimbursement>
  const Form = observer(function Form() {
    Object.assign(form, useReimbursement(copy))
    return null
  })
  const { unmount } = await render(<Form />)
  return { form, unmount, paidBack: () => copy.expensable.get('reimbursable_amount') }
}

test('what was spent abroad is paid back at the rate of its day, and never one to one', async () => {
  const listeners: ((state: AppStateName) => void)[] = []
  // Collects the listeners so that the test can play the return to the app itself. The function
  // handed back does nothing, so a listener stays in the list once it is there.
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.push(listener)
    return () => {}
  })
  const { form, paidBack } = await open(dinner)
  expect([paidBack(), form.isRateLoading]).toEqual([null, true])
  await wait()
  expect(paidBack()).toBe(1101)
  // The same currency on the same day needs no new question: 2000 at 1.1 gives 2200 without a
  // wait.
  await act(async () => form.onAmountChange(2000))
  expect(paidBack()).toBe(2200)

  convert.mockRejectedValue(new Error('Not today'))
  await act(async () => form.copy.edit({ effective_on: '2026-05-19T00:00:00.000+02:00' }))
  await wait()
  expect([paidBack(), form.isRateUnavailable]).toEqual([null, true])
  // The 1.1 of the other day must not be used for the new one, so the amount stays empty until the
  // return to the app brings 1.2, and 3000 becomes 3600.
  await act(async () => form.onAmountChange(3000))
  expect(paidBack()).toBeNull()
  convert.mockResolvedValue(rateOf(1.2))
  await act(async () => listeners.forEach(listener => listener('active')))
  await wait()
  expect([paidBack(), form.isRateUnavailable]).toEqual([3600, false])
  await act(async () => form.onReimbursableAmountChange(3300))
  expect(paidBack()).toBe(3300)
})

test('the rate of a currency that was thought better of changes nothing any more', async () => {
  // Keeps the request open until the test calls answer, by when the currency is EUR and the
  // question has been cancelled. Taken after all, the rate would turn 1001 into 1101.
  let answer = (_rate: object) => {}
  convert.mockReturnValue(new Promise(resolve => (answer = resolve)))
  const { form, paidBack } = await open(dinner)
  await wait()
  await act(async () => form.copy.edit({ currency: 'EUR' }))
  expect([paidBack(), form.isRateLoading]).toEqual([1001, false])
  await act(async () => answer(rateOf(1.1)))
  expect(paidBack()).toBe(1001)
})

test('what is stored, or was corrected by hand, survives the form being drawn anew', async () => {
  // 1001 at 0.9 would be about 901, so 950 can only be the stored amount, not one worked out
  // again.
  const stored = {
    ...dinner,
    id: 7,
    reimbursable_currency: 'EUR',
    reimbursable_amount: 950,
    exchange_rate: 0.9,
  }
  const { form, paidBack, unmount } = await open(stored)
  await wait()
  expect(paidBack()).toBe(950)
  await act(async () => form.onReimbursableAmountChange(940))
  await unmount()
  // A new component around the same copy: the 940 has to come from the copy, as nothing of the
  // first form is left.
  await open(stored, form.copy)
  await wait()
  expect(paidBack()).toBe(940)
  expect(convert).not.toHaveBeenCalled()
})

test('only what the company pays back has an amount for it', async () => {
  // In the company's own currency the rate is 1 and no question is needed, so the amount follows
  // the payment at once.
  const { form, paidBack } = await open({ ...dinner, currency: 'EUR', payment: null })
  expect(paidBack()).toBeNull()
  await act(async () => form.onPaymentChange('reimbursable'))
  expect(form.copy.expensable.toJS()).toMatchObject({
    reimbursable_currency: 'EUR',
    reimbursable_amount: 1001,
    exchange_rate: 1,
  })
  await act(async () => form.onPaymentChange('not_reimbursable'))
  expect([paidBack(), form.copy.expensable.get('reimbursable_currency')]).toEqual([null, null])
})

test('a rate that is stored without an amount to be paid back counts where nothing else could be, and only beside its total', async () => {
  const shown = facts.customizationFields.filter(({ identifier }) => identifier !== 'reimbursable_amount')
  const hidden = { ...facts, customizationFields: shown }
  const stored = { ...dinner, id: 7, reimbursable_currency: 'EUR', exchange_rate: 0.9 }
  const openWith = async (attributes: Partial<ExpensableAttributes>, where: FormFacts) => {
    const { form } = await open(attributes, new WorkingCopy(attributes, where))
    await wait()
    return form
  }
  const rateOf = ({ copy }: { copy: WorkingCopy }) => copy.expensable.get('exchange_rate')
  // All the fields are shown here, and the stored 0.9 stays because the expense is automatic.
  // Below it stays for a manual one, since the field for the amount is hidden.
  expect(rateOf(await openWith({ ...stored, creation_type: 'automatic' }, facts))).toBe(0.9)
  const form = await openWith(stored, hidden)
  expect([rateOf(form), convert.mock.calls]).toEqual([0.9, []])
  // The 0.9 belonged to the total of 1001; with 2000 it no longer holds, and the rate is asked for
  // anew.
  await act(async () => form.onAmountChange(2000))
  await wait()
  expect(rateOf(form)).toBe(1.1)

  const empty = await openWith({ ...stored, amount: null, currency: 'EUR', exchange_rate: null }, hidden)
  expect(rateOf(empty)).toBeNull() // or it would stand beside what a receipt brings
})
