/*
 * Checks which contract version counts for an employee at a given moment, and what the employee
 * model derives from it. The versions are read from the shared store, which is refilled before
 * each test so that an added one does not leak.
 */
import { DateTime } from 'luxon'

import { EmployeeModel } from '../people'

import { contractVersionStore } from '.'

beforeEach(() => {
  contractVersionStore().reset([
    { id: 1, employee_id: 4002, effective_on: '2024-01-01', ends_on: '2024-06-30', job_title: 'Head baker' },
    { id: 2, employee_id: 4002, effective_on: '2023-01-01', job_title: 'Baker' },
    { id: 3, employee_id: 4003, effective_on: '2024-02-01', job_title: 'Driver', fr_forfait_jours: true },
  ])
})

const employee = new EmployeeModel({ id: 4002 })

// At noon on 2024-06-30 version 1 is the latest to have begun, but its end, midnight of that day,
// has passed; version 2 does not step in.
test.each([
  ['before the first one', '2022-12-31T12:00', undefined],
  ['from the first minute of its day', '2024-01-01T00:00', 1],
  ['while an older one has no end', '2024-03-01T12:00', 1],
  ['the day before a new one', '2023-12-31T23:59', 2],
  ['on the day on which it ends', '2024-06-30T12:00', undefined],
  ['after it has ended, which hides the older one', '2024-07-01T12:00', undefined],
])('the contract in force %s', (_, moment, id) => {
  expect(employee.currentActiveContract(DateTime.fromISO(moment))?.id).toBe(id)
})

test('of two that take effect on one day, the later in the list holds', () => {
  contractVersionStore().add({ id: 4, employee_id: 4002, effective_on: '2024-01-01' })
  expect(employee.currentActiveContract(DateTime.fromISO('2024-03-01'))?.id).toBe(4)
})

test('today’s contract tells the job, and whether working time is counted in days', () => {
  const driver = new EmployeeModel({ id: 4003 })
  expect([driver.jobTitle, driver.isContractDaily]).toEqual(['Driver', true])
  // Version 1 has ended and hides version 2, which leaves the defaults.
  expect([employee.jobTitle, employee.isContractDaily]).toEqual(['', false])
})
