/*
 * Runs loadMonth against a sandbox server, signed in as a user, and looks at the ids in the shared
 * store afterwards. The tests share that store, so each loads the current month first.
 */
import { DateTime } from 'luxon'

import { getCurrentEmployeeId } from '@/data/context'
import { Expensable, expensableStore } from '@/data/stores/expenses'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { loadMonth } from './loadMonth'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'spender')
})
afterAll(() => sandbox.close())

/**
 * Counts months back from now: 0 is the current one, 1 the one before. Unless told otherwise, the
 * answer is still wanted when it arrives.
 */
const load = (monthsAgo: number, isWanted = () => true) => {
  const month = DateTime.now().minus({ months: monthsAgo })
  const period = { from: month.startOf('month').toISO(), to: month.endOf('month').toISO() }
  return loadMonth({ ...period, employeeId: getCurrentEmployeeId() ?? NaN }, isWanted)
}
const idsOf = () => expensableStore().models.map(({ id }) => id)

test('a month replaces the one before, unless it was left again', async () => {
  await load(0)
  const present = idsOf()
  // The answer comes but nobody wants it any more, so the store must keep the present month.
  await load(1, () => false)
  expect(idsOf()).toEqual(present)
  await load(1)
  expect(idsOf()).toHaveLength(2)
})

test('an expense that is saved while the month is still on its way stays in it', async () => {
  await load(0)
  const before = idsOf()
  // Taken before the save, so it lacks the new expense.
  const body = expensableStore().toJS() // an answer that was made before the expense was there
  await control(sandbox.url, 'POST', '/next', {
    path: '/expenses/expensables',
    method: 'GET',
    delay: 500,
    body,
  })
  // Not awaited yet: the save has to happen while this delayed answer is on its way.
  const loading = load(0)
  const saved = new Expensable({ amount: 1250, currency: 'EUR', effective_on: DateTime.now().toISODate() })
  await saved.save()
  expensableStore().add(saved.toJS())
  await loading
  expect(idsOf()).toEqual([...before, saved.id])
})
