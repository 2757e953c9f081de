/*
 * Checks that the amount paid back and its exchange rate agree in the open form, in the request
 * that saves it and in the stored record. One helper opens an expense, makes the changes one after
 * another, saves and compares, and the tables feed it different starts and steps. The id that it
 * returns lets a test open the same record again and see what outlived the save. All tests share
 * one sandbox, so each signs in first and then works on expenses that it makes itself.
 */
import { act, render, waitFor } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'

import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'
import { LocalAttachment } from '@/data/stores/files'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import type { LoggedRequest } from '~/sandbox/core/requestLog'
import { control } from '~/sandbox/testClient'

import { askForExpense } from '../records/storedExpenses'
import { loadForm, workingCopyStore } from '../records/workingCopy'
import { useReimbursement } from './useReimbursement'

// Jest lifts this above the imports, so whatever they load from the platform's files already gets
// the web variant.
jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

let sandbox: Sandbox
// By convention port 0 asks the system for a free port, so the address is known only from
// sandbox.url once this is done.
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

type Written = Pick<ExpensableAttributes, 'amount' | 'currency' | 'reimbursable_currency' | 'effective_on'>
/**
 * One step in the form. A payment wins over a receipt, a receipt over a typed amount, and
 * attributes are edited only when none of the three is there, so a step must not mix them.
 */
type Change = Partial<Written> & {
  payment?: string
  typed?: number
  receipt?: string
}

const dollars: Change = { currency: 'USD' }
const euros: Change = { currency: 'EUR' }
const crowns: Change = { currency: 'SEK' } // nobody knows a rate for them
const dayBefore: Change = { effective_on: '2026-05-19' }
const day: Change = { effective_on: '2026-05-20' }
const byCompany: Change = { payment: 'not_reimbursable' }
const byPerson: Change = { payment: 'reimbursable' }

/**
 * The data is the same for each receipt and only the name differs, so a name like "Taxi USD
 * 50.png" is what sets the cases apart.
 */
const attach = (name: string) => new LocalAttachment({ uri: 'data:image/png,a%20receipt', name })

/** Opens an expense in a form without fields, does what somebody would do there, and saves it. */
async function work(id: number | undefined, changes: readonly Change[]) {
  // Without an id this starts a new expense; with one it loads the record that an earlier call
  // saved.
  const copy = workingCopyStore().open((await loadForm(id, 'Expense'))!)
  const form = {} as ReturnType<typeof useReimbursement>
  // As an observer it renders again when the copy's observed values change, and each render puts
  // the hook's newest values and callbacks into form. The steps below therefore never call a
  // callback of an older render.
  const Form = observer(function Form() {
    Object.assign(form, useReimbursement(copy))
    return null
  })
  const { unmount } = await render(<Form />)
  // Nothing is read or changed while a rate is still on its way, or the pair would mix a new
  // amount with an old rate.
  const settle = () => waitFor(() => expect(form.isRateLoading).toBe(false), { timeout: 5000 })
  const pair = () => [copy.expensable.get('reimbursable_amount'), copy.expensable.get('exchange_rate')]
  await settle()
  const atFirst = pair()
  for (const { payment, typed, receipt, ...attributes } of changes) {
    await act(async () => {
      if (payment) form.onPaymentChange(payment)
      else if (receipt) await copy.sender.read([attach(receipt)], new ExpensableCollection())
      else if (typed) form.onReimbursableAmountChange(typed)
      else copy.edit(attributes)
    })
    // Each step waits for its own rate, so the next one starts from a finished form, as it would
    // with somebody who types slowly.
    await settle()
  }
  // Taken before the form goes and before the save, so both are held against what was last on the
  // screen.
  const shown = pair()
  await unmount()
  await copy.sender.saveDraft(new ExpensableCollection())
  // Read before askForExpense, so that nothing this call may send can take the place of the save
  // as the last entry.
  const requests: LoggedRequest[] = await control(sandbox.url, 'GET', '/requests')
  const stored = await askForExpense(copy.expensable.id!)
  for (const told of [requests.at(-1)?.body, stored]) {
    // Object() turns a missing body into an empty object: the comparison fails then, not the
    // destructuring.
    const { reimbursable_amount, exchange_rate } = Object(told)
    expect([reimbursable_amount, exchange_rate]).toEqual(shown)
  }
  return { id: copy.expensable.id, atFirst, paidBack: shown[0] }
}

/**
 * Amounts are in cents: this is 100 euros, or 100 dollars once the currency is changed.
 */
const hundred = { amount: 10_000, ...day }
const nothing = { amount: 0 }
const fifty = { typed: 5000 }
const yen = { receipt: 'Dinner JPY 5000.png' }

// 100 dollars are worth 9222 cents on the day and 9287 on the day before. Euros stay 10,000, and
// null stands where the company pays or no rate is known. A typed amount gives way to a new day's
// rate in dollars (9000 becomes 9287), but a typed part of an amount in euros stays 2000.
test.each<[name: string, start: Change[], changes: Change[], paidBack: number | null]>([
  ['another currency', [], [dollars], 9222],
  ['another currency and back', [], [dollars, euros], 10_000],
  [
    'paid back in dollars, and back',
    [],
    [{ reimbursable_currency: 'USD' }, { reimbursable_currency: 'EUR' }],
    10_000,
  ],
  ['paid by the company after all', [], [byCompany], null],
  ['paid by the company, and back', [], [byCompany, byPerson], 10_000],
  ['dollars of another day', [dollars], [dayBefore], 9287],
  ['dollars of another day, and back', [dollars], [dayBefore, day], 9222],
  ['dollars paid by the company, and back', [dollars], [byCompany, byPerson], 9222],
  ['dollars that were euros for a moment', [dollars], [euros, dollars], 9222],
  ['an amount that somebody knows better', [dollars], [{ typed: 9000 }], 9000],
  ['one of which the day was wrong', [dollars], [{ typed: 9000 }, dayBefore], 9287],
  ['a part of it, though the day was wrong', [], [{ typed: 2000 }, dayBefore], 2000],
  ['a currency without a rate', [], [crowns], null],
  ['a currency without a rate, and back', [], [crowns, euros], 10_000],
  ['a currency without a rate, told by hand', [crowns], [{ typed: 900 }], 900],
])(
  '%s: form, request and record say the same, before and after a save',
  async (_name, start, changes, paidBack) => {
    await signInAs(sandbox.url, 'spender')
    // The start comes after amount, day and payment, so it can override them.
    const before = [hundred, byPerson, ...start]
    expect((await work(undefined, [...before, ...changes])).paidBack).toBe(paidBack)

    // The same steps again, now with a save between start and changes: what the first form knew
    // must be found in the record.
    const { id } = await work(undefined, before)
    const changed = await work(id, changes)
    expect(changed.paidBack).toBe(paidBack)
    // No steps at all: opening and saving once more must leave the amount alone.
    const reopened = await work(id, [])
    expect([reopened.atFirst[0], reopened.paidBack]).toEqual([paidBack, paidBack])
  },
)

// 50 dollars at the day's rate give 4611, that is 5000 × 0.9222. An amount that was there before
// the receipt stays, as with 10,000 in euros, and a typed part of it too. Once the yen are
// corrected to 510,000, the result is 3097 whether 50 euros or nothing stood there before.
test.each<[name: string, stored: Change[], changes: Change[], paidBack: number]>([
  ['dollars, of which it names no rate', [], [day, byPerson, { receipt: 'Taxi USD 50.png' }], 4611],
  ['dollars, for a draft that has a rate', [day, byPerson, dollars], [{ receipt: 'Taxi USD 50.png' }], 4611],
  [
    'euros, for a draft that was in dollars',
    [day, byPerson, dollars],
    [{ receipt: 'Taxi EUR 50.png' }],
    5000,
  ],
  ['dollars, beside an amount in euros', [hundred, byPerson], [{ receipt: 'Taxi USD 50.png' }], 10_000],
  [
    'euros, beside a total of which somebody gets back a part',
    [],
    [{ amount: 8000 }, byPerson, { typed: 2000 }, { receipt: 'Lunch.png' }],
    2000,
  ],
  ['yen, beside 50 euros that somebody gets back', [day, byPerson, fifty], [yen], 5000],
  [
    'yen that are corrected, where it was to be 50 euros',
    [day, byPerson, fifty],
    [yen, { amount: 510_000 }],
    3097,
  ],
  [
    'yen that are corrected, where it was nothing',
    [day, byPerson, nothing],
    [yen, { amount: 510_000 }],
    3097,
  ],
  ['euros, where it was nothing', [day, byPerson, nothing], [{ receipt: 'Lunch.png' }], 4235],
])('a receipt over %s: what is paid back follows from it', async (_name, stored, changes, paidBack) => {
  await signInAs(sandbox.url, 'spender')
  // With nothing stored the id stays undefined, and the receipt goes into a new expense.
  const { id } = stored.length > 0 ? await work(undefined, stored) : {}
  const changed = await work(id, changes)
  expect(changed.paidBack).toBe(paidBack)
  expect((await work(changed.id, [])).atFirst[0]).toBe(paidBack)
})

test('an amount that was corrected and saved is back with the day that it was for', async () => {
  await signInAs(sandbox.url, 'spender')
  const { id } = await work(undefined, [hundred, byPerson, dollars, { typed: 9000 }])
  // Leaves the record as it was, with 9000, which the next line needs for its start.
  expect(await work(id, [dayBefore, day])).toMatchObject({ paidBack: 9000 })
  expect(await work(id, [dayBefore])).toMatchObject({ atFirst: [9000, expect.any(Number)], paidBack: 9287 })
})
