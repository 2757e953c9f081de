/*
 * Loads two months at once from a sandbox server, with delayed answers, and checks that neither
 * month ends up with the other's records.
 */
import { employeeStore } from '@/data/stores/people'
import { ShiftCollection } from '@/data/stores/attendance'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { MonthRecords } from './MonthRecords'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'timesheet')
})
afterAll(() => sandbox.close())

test('whoever looks through the months quickly reads each with its own figures and days', async () => {
  // This has to follow the sign-in: without an employee id, load returns at once and reads
  // nothing.
  const [february, march] = [2, 3].map(month => new MonthRecords(employeeStore().currentId, month, 2026))
  if (!february || !march) throw new Error('No months')
  await control(sandbox.url, 'POST', '/next', [
    { path: '/attendance/periods', delay: 200 },
    { path: '/attendance/calendar', delay: 400 },
  ])
  const today = new ShiftCollection()
  await Promise.all([february.load(today), march.load(today)]) // February is answered last
  // In 2026 February has 28 days and March 31, so mixed-up days would show in the count.
  expect([february, march].map(({ period, calendar }) => [period?.get('month'), calendar.length])).toEqual([
    [2, 28],
    [3, 31],
  ])
})
