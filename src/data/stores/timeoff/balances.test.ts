/*
 * Pins down the behaviour of balances, leave types and calendar events without any request to the
 * platform. The tests for balances and types build models straight from attributes and read their
 * getters, while those for shared records and company holidays go through the singleton stores.
 * Where records refer to each other, both sides have to be in their stores before the first getter
 * is read.
 */
import { DateTime } from 'luxon'
import { autorun } from 'mobx'

import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { EmployeeModel, employeeStore } from '../people'

import {
  AllowanceModel,
  AllowanceStatModel,
  allowanceStatsStore,
  CalendarEventModel,
  calendarEventStore,
  getLeaveTypeLabel,
  LeaveTypeModel,
} from '.'

/**
 * Reads the text in the local zone, at midnight if it names no time.
 */
const day = (text: string) => DateTime.fromISO(text)

const cycle = (year: number) => ({
  id: year,
  allowance_id: 3,
  start_at: `${year}-01-01`,
  end_at: `${year}-12-31`,
  regular_start_at: `${year}-01-01`,
  regular_end_at: `${year}-12-31`,
})

test('whoever asks for the same balance gets the same record, fetched or not', () => {
  const [employee, allowance] = [new EmployeeModel({ id: 4002 }), new AllowanceModel({ id: 3 })]
  // Six in the evening falls away: the record is keyed by employee, allowance and day, as its
  // address shows, so midnight of the same day finds it again and the next day doesn't.
  const balance = allowanceStatsStore.findOrInitializeBy(employee, allowance, day('2024-12-31T18:00'))
  expect(balance.url()).toBe('/allowance_stats/4002/3/2024-12-31')
  expect(allowanceStatsStore.findOrInitializeBy(employee, allowance, day('2024-12-31'))).toBe(balance)
  expect(allowanceStatsStore.findOrInitializeBy(employee, allowance, day('2025-01-01'))).not.toBe(balance)
  const today = allowanceStatsStore.findOrInitializeBy(employee, allowance, DateTime.now())
  expect(allowanceStatsStore.findOrInitializeBy(employee, allowance, day(''))).toBe(today)
})

test('a balance knows its cycles, to the last millisecond, and their neighbours', () => {
  // Three years that follow each other without a gap, so each end borders on the next beginning.
  const balance = new AllowanceStatModel({ cycles: [cycle(2023), cycle(2024), cycle(2025)] })
  const { firstCycle, lastCycle } = balance
  if (!firstCycle || !lastCycle) throw new Error('There are cycles')
  // A cycle ends at 23:59:59.999 of its last day and still contains that moment. One millisecond
  // more is midnight of 1 January 2024, which belongs to the next cycle.
  expect(balance.cycleByDate(firstCycle.end)?.id).toBe(2023)
  expect(balance.cycleByDate(firstCycle.end.plus(1))?.id).toBe(2024)
  expect([balance.prevCycle(firstCycle), balance.nextCycle(lastCycle)]).toEqual([undefined, undefined])
  expect([balance.nextCycle(firstCycle)?.id, balance.prevCycle(lastCycle)?.id]).toEqual([2024, 2024])

  // A cycle that this balance doesn't hold has no neighbours here. A plain index search would give
  // -1 for it, and one step further is index 0, so 2023 would pass for the one after 2030.
  const stranger = new AllowanceStatModel({ cycles: [cycle(2030)] }).firstCycle
  expect(stranger && [balance.prevCycle(stranger), balance.nextCycle(stranger)]).toEqual([
    undefined,
    undefined,
  ])
})

test('screens don’t redraw the cycles when a refresh brings the same ones', () => {
  const balance = new AllowanceStatModel({ cycles: [cycle(2024)], used_days: 1 })
  // Reading the cycles inside the autorun is what subscribes it to them; it runs once right away,
  // which is the first call counted.
  const draw = jest.fn(() => balance.cycles)
  const stop = autorun(draw)
  // The cycles arrive as new but equal objects, so they have to be compared by content. That
  // `used_days` goes from 1 to 2 doesn't concern this reader.
  balance.receive({ cycles: [cycle(2024)], used_days: 2 })
  expect(draw).toHaveBeenCalledTimes(1)
  balance.receive({ cycles: [cycle(2024), cycle(2025)] })
  expect(draw).toHaveBeenCalledTimes(2)
  stop()
})

test('what was accrued is the prorated allowance until the platform counts it', () => {
  // A zero is treated like null: 5 accrued units give 5, while 0 and null both fall back to the
  // prorated 12.
  const accrued = (total_accrued_units: number | null) =>
    new AllowanceStatModel({ total_accrued_units, prorated_allowance_days: 12 }).accruedUnits
  expect([accrued(5), accrued(0), accrued(null)]).toEqual([5, 12, 12])
})

test('built-in leave types are named by the app, those of a company by themselves', () => {
  expect([getLeaveTypeLabel('wfh'), getLeaveTypeLabel('karaoke'), getLeaveTypeLabel()]).toEqual([
    'Working from home',
    'Time off',
    'Time off',
  ])
  // The identifier alone doesn't make a type built-in. While it is editable it keeps its own name
  // and counts as neither sick leave nor excluded from payroll.
  const type = new LeaveTypeModel({ identifier: 'sick', name: 'Flu', editable: true })
  expect([type.name, type.isSick, type.isExcludedInPayroll]).toEqual(['Flu', false, false])
  type.set({ editable: false })
  expect([type.name, type.isSick, type.isExcludedInPayroll]).toEqual(['Sick leave', true, true])
})

test('a company holiday is for those who work at that place', () => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  employeeStore().reset([
    { id: 4002, location_id: 51 },
    { id: 4003, location_id: 999 },
  ])
  // Event "c" names no place, so it must reach nobody, not even the employee whose location is
  // unknown.
  calendarEventStore().reset([
    { id: 'a', type: 'companyHoliday', metadata: { location_id: 51 } },
    { id: 'b', type: 'leave', metadata: { employee_id: 4002 } },
    { id: 'c', type: 'companyHoliday' },
  ])
  const [madrid, nowhere] = employeeStore().models
  expect(madrid?.companyHolidays.map(({ id }) => id)).toEqual(['a'])
  expect(madrid?.calendarEvents.map(({ id }) => id)).toEqual(['b'])
  expect(nowhere?.companyHolidays).toEqual([])
  // The same relation from the other side: holiday "a" finds the employee at location 51, and "c"
  // finds an empty list.
  const withHoliday = calendarEventStore().companyHolidays.map(event =>
    employeeStore().withCompanyHoliday(event),
  )
  expect(withHoliday).toEqual([[madrid], []])
})

test('an event without details is about nobody', () => {
  // The getters have to cope with missing metadata, and a missing employee gives no rights.
  expect(new CalendarEventModel({ type: 'leave' })).toMatchObject({
    employee: undefined,
    location: undefined,
    canReadLeaves: false,
    canSeeLeaveType: false,
  })
})
