/*
 * Takes requests for time off through the stores to a sandbox platform and back: a draft is saved,
 * fetched again and deleted, and the balance is compared before and after. The sandbox and Luxon
 * are set to the same moment, since what is upcoming or past depends on it. Each test starts from
 * a reset sandbox, a fresh sign-in and newly loaded stores.
 */
import { DateTime, Settings } from 'luxon'

import { can, Verbs } from '@/data/rights'
import { createSandbox, type Sandbox } from '~/sandbox'

import { employeeStore } from '../people'
import { signInAs } from '../testing/signIn'

import {
  allowanceStatsStore,
  allowanceStore,
  LeaveModel,
  leaveStore,
  leaveTypeStore,
  policyTimelineStore,
  TYPES,
  type LeaveUnit,
} from '.'

const NOW = '2026-05-20T12:00:00.000+02:00'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  // Replaces the clock for Luxon alone; timers keep running, which the requests need.
  Settings.now = () => Date.parse(NOW)
})
afterAll(() => sandbox.close())

beforeEach(async () => {
  sandbox.reset(new Date(NOW))
  // Has to come before the next line, which reads the id of whoever is signed in.
  await signInAs(sandbox.url, 'employee')
  const data = { employee_id: employeeStore().currentId }
  await Promise.all([
    leaveStore().fetchLeavesForCurrentEmployee(),
    leaveTypeStore().fetch(),
    allowanceStore().fetch({ data }),
    policyTimelineStore().fetch({ data }),
  ])
})

/** A request as the form builds it, with what the person has chosen. */
function draft(identifier: string, chosen: Partial<ReturnType<LeaveModel['toJS']>>) {
  const leave = new LeaveModel(LeaveModel.buildNewLeave(employeeStore().currentId ?? 0))
  // The type is found by its identifier in the loaded store. What was chosen is spread last and
  // wins over the defaults.
  leave.set({ leave_type_id: leaveTypeStore().find({ identifier })?.id, ...chosen })
  return leave
}

async function fetchBalance({ employee, effectiveAllowance: { allowance, end_at } }: LeaveModel) {
  if (!employee || !allowance) throw new Error('This leave draws on no allowance')
  // The balance is the one at the end of the policy that holds when the leave starts. The store
  // hands out the same record each time, so it is fetched anew for a current number.
  const balance = allowanceStatsStore.findOrInitializeBy(employee, allowance, DateTime.fromISO(end_at ?? ''))
  await balance.fetch()
  return balance.availableDays ?? NaN
}

// 7 September 2026 is a Monday, so the first row runs to Sunday and costs 5 days. Hours count per
// day: 2.1 on each of three days makes 6.3, which plain addition of floats would miss.
test.each<[LeaveUnit, string, number, Parameters<typeof draft>[1]]>([
  [TYPES.days, 'holiday', 5, { finish_on: '2026-09-13' }], // the weekend costs nothing
  [TYPES.halfDay, 'holiday', 0.5, { finish_on: '2026-09-07', half_day: 'end_of_day' }],
  [TYPES.hours, 'doctors_appointment', 2.75, { finish_on: '2026-09-07', hours_amount: '2.75' }],
  [TYPES.hours, 'doctors_appointment', 6.3, { finish_on: '2026-09-09', hours_amount: '2.1' }], // not 6.300000000000001
])('a leave in %s (%s) takes %d from its balance', async (unit, identifier, cost, chosen) => {
  const leave = draft(identifier, { start_on: '2026-09-07', ...chosen })
  const before = await fetchBalance(leave)
  leave.askIn(unit)
  await leave.saveByType()
  // Saving doesn't put the draft into the store. Once it is there, the fetch below updates this
  // very object, which `toContain` checks by identity.
  leaveStore().add(leave)
  await leaveStore().fetchLeavesForCurrentEmployee() // the answer to a new one doesn't say what it costs

  expect(leaveStore().upcomingLeaves).toContain(leave)
  expect({ isPending: leave.isPending, total: leave.totalDaysOrHours }).toEqual({
    isPending: true,
    total: cost,
  })
  // The cost leaves the balance while the request is still pending.
  expect(await fetchBalance(leave)).toBe(before - cost)

  await leave.destroy({ data: { id: leave.id } })
  expect(leaveStore().models).not.toContain(leave)
  expect(await fetchBalance(leave)).toBe(before)
})

test('a refused request stays as it was typed, and store and balance as the platform has them', async () => {
  const held = leaveStore().toJS()
  // The end lies before the start, which the platform refuses. The start time has no meaning for a
  // leave in days but must survive the refusal.
  const leave = draft('holiday', { start_on: '2026-10-02', finish_on: '2026-10-01', start_time: '10:00' })
  const before = await fetchBalance(leave)
  await expect(leave.saveByType()).rejects.toEqual({ finish_on: ['This is before the start'] })
  expect(leave.toJS()).toMatchObject({ start_time: '10:00', half_day: 'beggining_of_day' })
  expect(leave.isNew).toBe(true)

  const [known] = leaveStore().upcomingLeaves
  // A refused change stays on the record in the store until it is discarded; without that step the
  // comparison with `held` would fail.
  known?.set({ finish_on: '2026-12-31' })
  await expect(known?.saveByType()).rejects.toHaveProperty('start_on')
  known?.discardChanges()

  const [past] = leaveStore().pastLeaves
  expect([can(Verbs.deleteLeave, known), can(Verbs.deleteLeave, past)]).toEqual([true, false])
  // A refused deletion must not take the leave out of the store.
  await expect(past?.destroy()).rejects.toMatchObject({ status: 403 })
  // Compared twice: first what the app holds by itself after the refusals, then what the platform
  // answers.
  expect(leaveStore().toJS()).toEqual(held)
  await leaveStore().fetchLeavesForCurrentEmployee()
  expect(leaveStore().toJS()).toEqual(held)
  expect(await fetchBalance(leave)).toBe(before)
})
