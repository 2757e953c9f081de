/*
 * Checks the planning models without a server: employees and locations are written straight into
 * the GraphQL cache, where shifts and rest days look up the zone of a workplace. Most cases turn
 * on the phone being in Madrid while the workplace is an hour behind, so that one moment falls on
 * two different days. The rest cover names, planning versions, time off and the order of approvals
 * in a swap.
 */
import { DateTime } from 'luxon'
import { autorun } from 'mobx'

import { timeToStringWithTimezone } from '@/core/dates'
import { graphqlClient } from '@/data/graphql'
import { ShiftEmployeeListItemFragmentDoc } from '@/data/graphql/generated/fragments/ShiftEmployeeListItem'
import { LocationFragmentDoc } from '@/data/graphql/generated/fragments/Location'
import type { ShiftsShiftFragment } from '@/data/graphql/generated/fragments/ShiftsShift'
import type { ShiftsSwapShiftFragment } from '@/data/graphql/generated/fragments/ShiftsSwapShift'

import { plannedShift } from '../testing/plannedShift'

import {
  PlannedShiftCollection,
  PlannedShiftModel,
  PlanningLeaveCollection,
  PlanningVersionCollection,
  RestDayCollection,
  SwapShiftModel,
} from '.'

/**
 * Midnight on the phone's clock, as the day filters get it from a screen.
 */
const day = (text: string) => DateTime.fromISO(text)

const IN_LA_PALMA = 4002 // an hour behind the phone, which is in Madrid
const IN_ATLANTIS = 4004 // whose clock no phone knows yet
const UNKNOWN = 4999

/**
 * Writes both links of the chain from an employee to a clock: the employee's entry names a
 * location, and the location's entry names the zone. With either one missing, no zone is found.
 */
function settle(employeeId: number, locationId: number, timezone: string) {
  graphqlClient.writeFragment({
    fragment: ShiftEmployeeListItemFragmentDoc,
    data: { __typename: 'EmployeesEmployee', id: employeeId, locationId, access: null },
  })
  graphqlClient.writeFragment({
    fragment: LocationFragmentDoc,
    data: {
      __typename: 'LocationsLocation',
      id: locationId,
      name: timezone,
      main: false,
      addressLine1: null,
      addressLine2: null,
      postalCode: null,
      city: null,
      state: null,
      country: null,
      latitude: null,
      longitude: null,
      radius: null,
      timezone,
    },
  })
}
beforeAll(() => {
  settle(IN_LA_PALMA, 52, 'Atlantic/Canary')
  // Here the whole chain is present, but the zone at its end is one that Luxon can't use.
  settle(IN_ATLANTIS, 53, 'Atlantic/Atlantis')
})

/**
 * The overrides are spread last, so a case can replace the employee, the name or even a start
 * given as an argument.
 */
const item = (startAt: string, endAt: string, more?: Partial<ShiftsShiftFragment>) =>
  plannedShift(startAt, endAt, { employeeId: IN_LA_PALMA, name: 'Late', ...more })

/**
 * In winter 23:00 UTC is 00:00 on 6 March in Madrid but 23:00 on 5 March in the Canaries. The end,
 * 07:00 UTC, is on 6 March in both, so this is a night shift only by the workplace's clock.
 */
const MIDNIGHT_IN_MADRID = ['2024-03-05T23:00:00Z', '2024-03-06T07:00:00Z'] as const

test('a shift lies on the day, and shows the time, of the clock at the workplace', () => {
  const shift = new PlannedShiftModel(item(...MIDNIGHT_IN_MADRID))
  expect([shift.startAt, shift.endAt, shift.isNightShift]).toEqual(['23:00', '07:00', true])
  expect([shift.isSameDate(day('2024-03-05')), shift.isSameEndDate(day('2024-03-06'))]).toEqual([true, true])
  expect(shift.employeeTimeZoneWithDefault).toBe('Atlantic/Canary')
})

test.each([
  ['employee', UNKNOWN],
  ['clock of the workplace', IN_ATLANTIS],
])('where the %s is unknown, a shift and its breaks go by the phone’s clock', (_what, employeeId) => {
  const shift = new PlannedShiftModel(item(...MIDNIGHT_IN_MADRID, { employeeId }))
  expect([shift.isSameDate(day('2024-03-06')), shift.isNightShift]).toEqual([true, false])
  // The zone is the word "default" here, not undefined; formatting with it has to give the phone's
  // time just as the shift's own startAt does.
  const breakTime = timeToStringWithTimezone(shift.start, 'en', shift.employeeTimeZoneWithDefault)
  expect([shift.startAt, breakTime]).toEqual(['00:00', '00:00'])
})

test('a shift on screen moves to the workplace’s clock once the employee is known', () => {
  const shift = new PlannedShiftModel(item(...MIDNIGHT_IN_MADRID, { employeeId: 4003 }))
  // Keeps the getters observed, as a mounted screen would. The cache write below notifies nobody,
  // so a value that MobX held on to while observed would stay at the phone's time.
  const stop = autorun(() => void [shift.startAt, shift.currentStartDate])
  expect(shift.isSameDate(day('2024-03-06'))).toBe(true)
  // The employee alone is enough, since location 52 got its zone in beforeAll.
  graphqlClient.writeFragment({
    fragment: ShiftEmployeeListItemFragmentDoc,
    data: { __typename: 'EmployeesEmployee', id: 4003, locationId: 52, access: null },
  })
  expect([shift.startAt, shift.isSameDate(day('2024-03-05'))]).toEqual(['23:00', true])
  stop()
})

test('Monday also gets the night shift of the week before, unless that counts for both days anyway', () => {
  // Only the first one qualifies. The second already counts for both days, the third starts and
  // ends on 6 March, and the fourth has no valid start and so is no night shift.
  const shifts = PlannedShiftCollection.buildFromGraphQL([
    item(...MIDNIGHT_IN_MADRID),
    item(...MIDNIGHT_IN_MADRID, { id: 2, isOvernightByCalendarDay: true }),
    item('2024-03-06T08:00:00Z', '2024-03-06T12:00:00Z', { id: 3 }),
    item(...MIDNIGHT_IN_MADRID, { id: 4, startAt: null }),
  ])
  expect(shifts.filterByNightShiftEndDate(day('2024-03-06')).map(({ id }) => id)).toEqual([1])
  // Four shifts of one employee give the id once.
  expect(shifts.employeeIds).toEqual([IN_LA_PALMA])
})

test('a rest day is that day at the workplace, however far west it lies', () => {
  const rest = { date: '2024-03-05', employeeId: IN_LA_PALMA, state: 'draft' }
  // The first is read as a day at the workplace and the second, without a known zone, by the
  // phone. The third is a moment: 23:30 on 5 March in the Canaries, though already 00:30 on 6
  // March in Madrid.
  const restDays = RestDayCollection.buildFromGraphQL([
    { id: 1, ...rest },
    { id: 2, ...rest, employeeId: UNKNOWN },
    { id: 3, ...rest, date: '2024-03-05T23:30:00Z' },
    { id: 4, ...rest, date: '' },
  ])
  expect(restDays.filterByDate(day('2024-03-05')).map(({ id }) => id)).toEqual([1, 2, 3])
})

test('a shift is named after its template and the week, else by itself', () => {
  const nameOf = (template: string | null) =>
    new PlannedShiftModel(
      item(...MIDNIGHT_IN_MADRID, {
        shiftConfiguration: {
          id: 1,
          startAt: null,
          endAt: null,
          templateWeek: { id: 1, color: null, name: 'Week A', template: { id: 1, name: template } },
        },
      }),
    ).name
  // Without a template name the week's name is dropped too, and the shift's own name is used.
  expect([nameOf('Summer'), nameOf('')]).toEqual(['Summer - Week A', 'Late'])
})

test('the last version that has begun says how somebody is planned; before the first it is their contract', () => {
  // Deliberately out of order. Versions 1 and 2 begin on the same day, and the one later in the
  // list wins; version 4 has no beginning and so is never in force.
  const versions = PlanningVersionCollection.buildFromGraphQL([
    { id: 3, effectiveAt: '2024-06-01', planningTool: 'contract_hours' },
    { id: 1, effectiveAt: '2024-03-01', planningTool: 'work_schedule' },
    { id: 4, effectiveAt: null, planningTool: 'work_schedule' },
    { id: 2, effectiveAt: '2024-03-01', planningTool: 'shift_management' },
  ])
  const inForce = ['2024-02-28', '2024-03-01', '2024-05-31', '2024-06-01'].map(date =>
    versions.currentEmployeePlanningVersionWithinDate(day(date)),
  )
  // A version holds from its first day on: 1 March already gives 2, and 31 May still does. On 28
  // February only the built-in default with id 0 has begun.
  expect(inForce.map(version => version?.id)).toEqual([0, 2, 2, 3])
  expect(inForce.map(version => version?.isShiftManagementTool)).toEqual([false, true, true, false])
  expect(inForce[0]).toMatchObject({ default: true, isContractHoursTool: true })
})

test('time off covers its days, and all later ones when it has no end', () => {
  const leave = {
    halfDay: null,
    hourly: null,
    hoursAmountInCents: null,
    leaveTypeName: null,
    leaveTypeWorkable: null,
  }
  const leaves = PlanningLeaveCollection.buildFromGraphQL([
    { ...leave, id: 1, startOn: '2024-03-03', finishOn: '2024-03-05', startTime: null },
    { ...leave, id: 2, startOn: '2024-03-04', finishOn: null, startTime: null },
  ])
  // Both ends are included: on 5 March the first leave still applies, because the day and finishOn
  // are the same midnight. A later hour of that day would already be past it.
  const onDay = (date: string) => leaves.filterByDate(day(date)).map(({ id }) => id)
  expect(['2024-03-02', '2024-03-03', '2024-03-05', '2024-03-06'].map(onDay)).toEqual([[], [1], [1, 2], [2]])
})

test('in a swap the teammate agrees first, then the manager', () => {
  // Steps count by position, the teammate's first and the manager's second. One status therefore
  // makes a flow that has no step for the manager yet.
  const approve = (...statuses: ('approved' | 'pending')[]): ShiftsSwapShiftFragment => ({
    id: 1,
    reason: null,
    managerReason: null,
    teammateReason: null,
    status: 'pending',
    currentShift: null,
    requestedShift: null,
    approvalFlow: {
      reason: null,
      status: null,
      steps: statuses.map((status, id) => ({ stepApprovers: [{ id, status, access: null }] })),
    },
  })
  const agreed = (swap: SwapShiftModel) => [swap.approverStateApproved, swap.managerStateApproved]
  expect(agreed(new SwapShiftModel(approve('approved')))).toEqual([true, false])
  // The two are read independently: the manager's approval doesn't imply the teammate's.
  expect(agreed(new SwapShiftModel(approve('pending', 'approved')))).toEqual([false, true])
  expect(agreed(new SwapShiftModel({ ...approve(), approvalFlow: null }))).toEqual([false, false])
})
