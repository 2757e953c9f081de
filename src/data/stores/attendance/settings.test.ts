/*
 * Tests the rules by which attendance settings, months, schedules and overtime requests are read,
 * on records put straight into models and stores. Feature flags are shared state, so they are
 * cleared before each test and turned on in the middle of one to compare the same record before
 * and after. The overtime tests also fix the clock, because the default date and what counts as
 * future depend on it.
 */
import { DateTime } from 'luxon'

import { featureStore } from '@/data/rights/featureFlags'

import { accessStore, employeeStore } from '../people'

import {
  BreakSettingModel,
  employeesSettingStore,
  ForgotClockOutOption,
  OvertimeRequestCollection,
  OvertimeRequestModel,
  PeriodModel,
  periodStore,
  ScheduleDistributionModel,
  scheduleDistributionStore,
  WorkScheduleModel,
} from '.'

const day = (text: string) => DateTime.fromISO(text)
/**
 * Replaces the whole set of flags instead of adding to it: called with none, it turns everything
 * off.
 */
const turnOn = (...flags: string[]) => featureStore().reset(flags.map(id => ({ id, enabled: true })))

beforeEach(() => turnOn())

test('of an attendance policy the last version that has begun holds', () => {
  const settings = employeesSettingStore()
  settings.reset([
    { id: 1, attendance_employees_policy_id: 7, effective_at: '2024-03-01' },
    { id: 2, attendance_employees_policy_id: 7, effective_at: '2024-01-01' },
    { id: 3, attendance_employees_policy_id: 7, effective_at: '2024-03-01' }, // corrects the first
    { id: 4, attendance_employees_policy_id: 8, effective_at: '2024-02-01' },
  ])
  const inForce = (date: string) => settings.getSettingWithinDate(day(date), 7)?.id
  // Before 1 January no version has begun. On 1 March two versions begin at once, and the later
  // entry, 3, wins over 1.
  expect(['2023-12-31', '2024-02-15', '2024-03-01', '2025-01-01'].map(inForce)).toEqual([undefined, 2, 3, 3])
  // Without a policy id all policies compete: version 4 began on 1 February, after version 2, and
  // so it holds on the 15th.
  expect(settings.getSettingWithinDate(day('2024-02-15'))?.id).toBe(4)
})

test.each([
  ['disabled', false, true],
  ['clock_out_reminder', true, true],
  ['missing_clock_out', false, false],
])('with "%s" the clock-out reminder is on: %s; while everybody gets it: %s', (option, isOn, isOnForAll) => {
  employeesSettingStore().reset([{ id: 1, forgot_clock_out: option }])
  const setting = employeesSettingStore().at(0)
  expect(setting?.clockOutReminderEnabled).toBe(isOn)
  turnOn('clockout_reminder')
  // The flag lifts "disabled" to on, but not "missing_clock_out": whoever has that option gets no
  // reminder either way.
  expect(setting?.clockOutReminderEnabled).toBe(isOnForAll)
  expect(setting?.missingClockOutEnabled).toBe(option === ForgotClockOutOption.MISSING_CLOCK_OUT)
})

test('longer work needs a longer break, and short breaks are told', () => {
  const setting = new BreakSettingModel({
    rest_time: true,
    manual_breaks: true,
    base_minimal_duration: 20,
    duration_rules: [
      { period_length: 600, minimal_duration: 30 },
      { period_length: 900, minimal_duration: 45 },
    ],
  })
  // Rule lengths are in hundredths of an hour: 600 is 360 minutes and 900 is 540. A rule applies
  // from its exact minute on, the longest one reached counts, and below the first nothing is
  // required, whatever the base duration says.
  expect([359, 360, 539, 540].map(minutes => setting.breakTimeRequired(minutes))).toEqual([0, 30, 30, 45])
  expect([setting.lessMinBreak(15), setting.lessMinBreak(20)]).toEqual([true, false])
  // Without a base duration there is no minimum to fall short of, so even a break of 0 minutes
  // isn't too short.
  setting.set({ base_minimal_duration: null })
  expect(setting.lessMinBreak(0)).toBe(false)
  setting.set({ base_minimal_duration: 20, manual_breaks: false })
  expect(setting.lessMinBreak(15)).toBe(false)
})

test('a month is read by its days, from 1', () => {
  const period = new PeriodModel({
    year: 2024,
    month: 4,
    distribution: Array.from({ length: 30 }, (_, index) => index + 1),
    balance_minutes_distribution: [-5],
    time_units_distibution: ['none', 'half_day', 'minute'],
    reviews: ['2024-04-02'],
  })
  // Day n holds n minutes here, so a lookup that is off by one shows at once. April has no day 31,
  // which reads as 0.
  expect([1, 30, 31].map(number => period.workedMinutesPerDay(number))).toEqual([1, 30, 0])
  // A balance may truly be 0, so a day without an entry gives undefined instead.
  expect([period.minutesBalanceFor(1), period.minutesBalanceFor(2)]).toEqual([-5, undefined])
  expect([period.isDayReviewed(day('2024-04-02T18:00')), period.isDayReviewed(day('2024-04-01'))]).toEqual([
    true,
    false,
  ])
  // The unit is already "half_day", the first that isn't "none", but without the flag the month is
  // still counted in minutes.
  expect([period.isEstimationByShifts(), period.isDaily]).toEqual([false, false])
  turnOn('dev_forfaitjour_in_time_management')
  expect(period.isDaily).toBe(true)
})

test('a shift counts as forgotten beyond the estimate, the tolerance and the approved overtime', () => {
  const schedule = new ScheduleDistributionModel({ tracked: 400, estimated: 480, expected: 450 })
  // 400 tracked and 100 open make 500, more than 480 + 15 = 495. With a tolerance of 20 both sides
  // are 500, and being equal isn't enough.
  expect(schedule.exceedsWithForgotClockOutDuration(100, 15, 0)).toBe(true)
  expect(schedule.exceedsWithForgotClockOutDuration(100, 20, 0)).toBe(false)
  expect(schedule.exceedsWithForgotClockOutDuration(100, 15, 60)).toBe(false)
  const estimates = [480, 0].map(estimated => {
    schedule.set({ estimated })
    return schedule.estimatedOrDefault
  })
  // An estimate of 0 counts as none, so the expected 450 minutes step in as 7.5 hours.
  expect(estimates).toEqual([8, 7.5])
  expect(new ScheduleDistributionModel({}).estimatedOrDefault).toBe(8)
})

test('the working days are told by the numbers of their weekdays', () => {
  expect(new WorkScheduleModel({ monday: true, friday: true, hours_in_working_day: 750 })).toMatchObject({
    workDays: ['1', '5'],
    workingHours: 7.5,
  })
  // Without any working day the list is null, not empty.
  expect(new WorkScheduleModel({ monday: false })).toMatchObject({ workDays: null, workingHours: null })
})

test('the signed-in person is told apart by the employee, not by the access', () => {
  accessStore().reset([{ id: 1002, current: true }])
  employeeStore().reset([{ id: 4002, access_id: 1002 }])
  // The first entry carries the access id 1002 as its employee id: a lookup that mixed up the two
  // would find 1 instead of 2.
  scheduleDistributionStore().reset([
    { id: 1, employee_id: 1002 },
    { id: 2, employee_id: 4002 },
  ])
  expect(scheduleDistributionStore().current?.id).toBe(2)
  periodStore().reset([{ id: 3, employee_id: 4002, year: 2024, month: 3 }])
  expect(periodStore().forDateAndEmployee(3, 2024, 4002)?.employee).toBe(employeeStore().current)
})

describe('overtime', () => {
  beforeEach(() => jest.useFakeTimers({ now: day('2024-03-10T09:00').toJSDate() }))
  afterEach(() => jest.useRealTimers())

  test('may be changed until it is decided or has begun', () => {
    const isEditable = (status: string, date: string) => new OvertimeRequestModel({ status, date }).isEditable
    expect(isEditable('pending', '2024-03-09')).toBe(true)
    // Today's date stands for midnight, which has passed by 09:00, so it no longer counts as
    // future.
    expect(isEditable('approved', '2024-03-10')).toBe(false)
    expect(isEditable('rejected', '2024-03-11')).toBe(true)
  })

  test.each([
    [1.25, 75, true],
    ['1.67', 100, true], // typed
    ['0', 0, false],
    [0, 0, false],
  ])('of %j hours has %d minutes and may be sent: %s', (hours_amount, minutes, isValid) => {
    // 1.67 hours are 100.2 minutes, rounded to 100. The text "0" would be truthy as it stands, so
    // validity has to be judged by its number.
    expect(new OvertimeRequestModel({ hours_amount })).toMatchObject({ minutes, isValid })
  })

  test('is found by the start of its day, offset included', () => {
    const requests = new OvertimeRequestCollection([
      { id: 1, ...OvertimeRequestModel.buildNewOvertimeRequest(4002, 1) },
      { id: 2, ...OvertimeRequestModel.buildNewOvertimeRequest(4002, 1, '2024-04-01') },
    ])
    // Request 1 was built without a date and took that of the fixed clock. The texts are compared
    // as they stand, so this needs a default zone that is at +01:00 on that day.
    expect(requests.findByDate('2024-03-10T00:00:00.000+01:00')?.id).toBe(1)
    expect(requests.findByDate(day('2024-04-01').toISO() ?? '')?.id).toBe(2)
    expect(requests.findByDate('2024-03-10')).toBeUndefined()
  })

  test.each([
    ['the new one, not the one that was rejected before', ['rejected', 'pending'], 2],
    ['the approved one, wherever it stands', ['approved', 'rejected'], 1],
    ['what was approved, though more was asked for since', ['approved', 'pending'], 1],
    ['the latest, where all were rejected', ['rejected', 'rejected'], 2],
  ])('of several for a day counts %s', (_name, statuses, id) => {
    const ask = () => OvertimeRequestModel.buildNewOvertimeRequest(4002, 1, '2024-04-01')
    const requests = statuses.map((status, index) => ({ ...ask(), id: index + 1, status }))
    // Among requests that weren't rejected, the first in the collection's order is taken; ids
    // decide only when all were rejected, and then the highest wins.
    const found = new OvertimeRequestCollection(requests).findByDate(day('2024-04-01').toISO() ?? '')
    expect(found?.id).toBe(id)
  })

  test('sends of a change only what was touched', () => {
    const known = { id: 1, ...OvertimeRequestModel.buildNewOvertimeRequest(4002, 0.75, '2024-04-01') }
    const request = new OvertimeRequestModel(known)
    // What the constructor was given doesn't count as a change, only what is set afterwards.
    request.set({ description: 'The oven was late' })
    expect(request.serialize).toEqual({ id: 1, description: 'The oven was late' })
  })
})
