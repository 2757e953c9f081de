/*
 * Runs the attendance stores against a sandbox platform, with one sign-in that both tests share.
 * The first test fetches today's settings, schedule and calendar and reads them back through the
 * stores' own lookups. The second takes one overtime request through its life, from creation over
 * two refusals to its removal, so its steps build on each other and can't be reordered.
 */
import { DateTime } from 'luxon'

import { createSandbox, type Sandbox } from '~/sandbox'

import { accessStore, employeeStore } from '../people'
import { signInAs } from '../testing/signIn'

import {
  breakSettingStore,
  calendarStore,
  employeesSettingStore,
  OvertimeRequestModel,
  overtimeRequestStore,
  presenceStore,
  scheduleDistributionStore,
  workScheduleStore,
} from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'requests')
})
afterAll(() => sandbox.close())

test('what the clock-in widget and the timesheet ask for is there for the signed-in person', async () => {
  const today = DateTime.now()
  const id = employeeStore().currentId
  const date = today.toISODate()
  await Promise.all([
    breakSettingStore().fetch(),
    workScheduleStore().fetch(),
    presenceStore().fetch(),
    scheduleDistributionStore().fetch({ data: { employee_id: id, date } }),
    calendarStore().fetch({ data: { id, year: today.year, month: today.month } }),
    employeesSettingStore().fetch({ data: { employee_ids: [id], start_on: date, end_on: date } }),
  ])
  expect(breakSettingStore().current?.manualBreakEnabled).toBe(true)
  expect(workScheduleStore().current?.workDays).toEqual(['1', '2', '3', '4', '5'])
  expect(scheduleDistributionStore().current?.get('date')).toBe(date)
  expect(calendarStore().getDay(today.day)?.has('is_laborable')).toBe(true)
  expect(employeesSettingStore().getSettingWithinDate(today.startOf('day'))?.hasOvertimeAuthorization).toBe(
    true,
  )
  expect(employeeStore().current?.clockedIn).toBe(false)
})

test('overtime is asked for, changed and withdrawn; a refusal changes nothing', async () => {
  const employeeId = employeeStore().currentId ?? 0
  const date = DateTime.now().plus({ days: 3 }).toISODate()
  // Each call builds a model without an id, so saving a second one tries to create another request
  // for the same day instead of changing the first.
  const ask = () => {
    const request = new OvertimeRequestModel(
      OvertimeRequestModel.buildNewOvertimeRequest(employeeId, 1.5, date),
    )
    request.set({ author_id: accessStore().current.id })
    return request
  }
  const request = ask()
  await request.save()
  overtimeRequestStore().add(request)
  // buildNewOvertimeRequest sets no access_id, yet current searches by it: the saved request must
  // have got it from the platform's answer.
  expect(overtimeRequestStore().current?.id).toBe(request.id)
  await expect(ask().save()).rejects.toEqual({ date: ['already has a request'] })

  request.set({ hours_amount: '0' })
  await expect(request.save(request.serialize, { patch: true })).rejects.toHaveProperty('hours_amount')
  await overtimeRequestStore().fetch({ data: { employee_ids: [employeeId] } })
  const datesWaiting = () =>
    overtimeRequestStore()
      .withPendingStatus()
      .map(({ dateString }) => dateString)
  expect(datesWaiting()).toContain(date)
  // The refused "0" has left no trace: 1.5 hours are 90 minutes again.
  expect(request.minutes).toBe(90)

  request.set({ hours_amount: '2' })
  await request.save(request.serialize, { patch: true })
  // The typed "2" counts as 120 minutes, and with no changes left a later serialize would hold
  // just the id.
  expect([request.minutes, request.hasChanges()]).toEqual([120, false])
  await request.destroy()
  expect(datesWaiting()).not.toContain(date)
})
