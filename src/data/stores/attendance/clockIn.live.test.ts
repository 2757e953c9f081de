/*
 * Plays clock actions and changes of the timesheet against a sandbox of the platform, then reads
 * the open shift, the period and the shifts back to see what was really recorded. One sandbox
 * serves all the tests, so each first resets it to a moment of its own and signs in. That order
 * matters, because the helpers ask for the data of the current employee.
 */
import { can, Verbs } from '@/data/rights'
import { createSandbox, type Sandbox } from '~/sandbox'

import { employeeStore } from '../people'
import { signInAs } from '../testing/signIn'

import { fetchOpenShift, isRecorded, periodStore, shiftStore, type ShiftCollection } from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/**
 * Tells whether the action was recorded, not just answered: an empty answer or one with an error
 * gives false.
 */
const press = async (action: string, now: string, more: object = {}) =>
  isRecorded(await shiftStore().rpc(action, { now, source: 'mobile', ...more }))

async function fetchPeriod(month = 3) {
  const employee_id = employeeStore().currentId ?? 0
  await periodStore().fetch({ data: { employee_id, year: 2026, month } })
  return periodStore().forDateAndEmployee(month, 2026, employee_id)
}

async function fetchShiftsOf(date: string): Promise<ShiftCollection> {
  const employee_id = employeeStore().currentId
  await shiftStore().fetch({ data: { employee_id, year: 2026, month: 3, date } })
  // This is the shared store itself, so a later fetch shows through it.
  return shiftStore()
}

test('a night shift with a break counts the minutes that have passed, although the clocks go forward', async () => {
  sandbox.reset(new Date('2026-03-28T12:00:00Z'))
  await signInAs(sandbox.url, 'employee')

  expect(await press('clock_in', '2026-03-28T22:00:00.000+01:00')).toBe(true)
  expect((await fetchOpenShift())?.clockIn.toISO()).toBe('2026-03-28T22:00:00.000+01:00')
  expect(await press('break_start', '2026-03-29T01:00:00.000+01:00')).toBe(true)
  // During a break the open shift is the break, which doesn't count as work.
  expect((await fetchOpenShift())?.workable).toBe(false)
  expect(await press('break_end', '2026-03-29T01:30:00.000+01:00')).toBe(true)
  expect(await press('clock_out', '2026-03-29T06:00:00.000+02:00')).toBe(true)
  expect(await fetchOpenShift()).toBeUndefined()

  const period = await fetchPeriod()
  // Work runs from 22:00 to 01:00, 180 minutes, and from 01:30+01:00 to 06:00+02:00. The clocks
  // show four and a half hours for the latter, but only 210 minutes pass. The break isn't counted.
  expect(period?.trackedMinutesPerDay(28)).toBe(180 + 210) // there was no time between two and three
  // The minutes after midnight belong to the day on which the night's work began.
  expect(period?.trackedMinutesPerDay(29)).toBe(0)

  const shifts = (await fetchShiftsOf('2026-03-28')).toArray()
  expect(shifts.map(({ duration, workable }) => [duration, workable])).toEqual([
    [180, true],
    [30, false],
    [210, true],
  ])
  expect(shifts.map(({ clockOut }) => clockOut?.toFormat('dd HH:mm'))).toEqual([
    '29 01:00',
    '29 01:30',
    '29 06:00',
  ])
  // Even the break and the work after it, which begin past midnight, are marked, since they are
  // kept under the 28th.
  expect(shifts.every(({ showPlusOneDay }) => showPlusOneDay)).toBe(true)
})

test('an action that the platform refuses is not done, and changes nothing', async () => {
  sandbox.reset(new Date('2026-03-10T12:00:00Z'))
  await signInAs(sandbox.url, 'qr')
  expect(await press('clock_in', '2026-03-10T09:00:00.000+01:00', { qr_code: '1' })).toBe(false)
  expect(await fetchOpenShift()).toBeUndefined()

  expect(await press('clock_in', '2026-03-10T09:00:00.000+01:00', { qr_code: '004217' })).toBe(true)
  // No break is running, so there is none to end; the shift from 09:00 has to stay open.
  expect(await press('break_end', '2026-03-10T09:30:00.000+01:00')).toBe(false)
  expect((await fetchOpenShift())?.clockIn.toFormat('HH:mm')).toBe('09:00')
  // A shift that is still open adds no tracked minutes.
  expect((await fetchPeriod())?.trackedMinutesPerDay(10)).toBe(0)
})

test('a refused change of the timesheet leaves the shift as the platform has it', async () => {
  sandbox.reset(new Date('2026-03-11T12:00:00Z'))
  await signInAs(sandbox.url, 'employee')
  expect([can(Verbs.editPeriod, await fetchPeriod(1)), can(Verbs.editPeriod, await fetchPeriod())]).toEqual([
    false,
    true,
  ])
  const [morning, lunch] = (await fetchShiftsOf('2026-03-10')).toArray()
  const clockOut = morning?.get('clock_out')

  expect([can(Verbs.manageShifts, morning), morning?.isReviewed]).toEqual([true, false])
  // Stretching the morning to the end of lunch makes the two overlap, which the platform refuses.
  const refused = morning?.save({ clock_out: lunch?.get('clock_out') })
  await expect(refused).rejects.toEqual({ base: ['This overlaps with another shift'] })
  // Checked twice: first that the refused value hasn't stayed in the model, then, after fetching,
  // that the platform hasn't taken it either.
  expect(morning?.get('clock_out')).toBe(clockOut)
  await morning?.fetch()
  expect(morning?.get('clock_out')).toBe(clockOut)
})
