/*
 * Covers what the app decides about a leave by itself: which list holds it, what its form shows,
 * what a save sends, and which allowance, name and rights apply. The clock stands still and the
 * platform is faked, so the exact bodies of requests can be compared. The models look up types,
 * allowances, policies and employees in the shared stores, so a test fills these before it reads a
 * leave. The tests of the form and of saving follow one idea: only what somebody really changed
 * counts as a change, even if the network fails in between.
 */
import { renderHook } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { useFollowing } from '@/data/rest'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'

import { documentStore } from '../documents'
import { employeeStore } from '../people'

import {
  allowanceStore,
  LeaveModel,
  leaveStore,
  leaveTypeStore,
  policyTimelineStore,
  TYPES,
  type LeaveUnit,
} from '.'

type Attributes = ReturnType<LeaveModel['toJS']>

beforeEach(() => {
  // The time matters as well as the day: a leave of today has begun by 14:05 but isn't over, and a
  // new request gets 14:00 as its start.
  jest.useFakeTimers({ now: DateTime.fromISO('2024-05-15T14:05').toJSDate() }) // a Wednesday
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
})
// The fake clock would otherwise stay on after the test.
afterEach(() => jest.useRealTimers())

/** An approved leave of the signed-in person. */
const leave = (start_on: string, finish_on: string | null, more: Attributes = {}) =>
  new LeaveModel({
    start_on,
    finish_on,
    finish_on_natural: finish_on,
    approved: true,
    employee_id: 4002,
    ...more,
  })

// Two ends are at work. The third case has finish_on 14 May, so it is past, but its natural end is
// 19 May, so it is also still current. A leave of 15 May alone is current at 14:05, because its
// last day counts to the end.
test.each([
  [['current'], leave('2024-05-15', '2024-05-15')],
  [['current'], leave('2024-05-01', null)], // without an end
  [['current', 'past'], leave('2024-05-01', '2024-05-14', { finish_on_natural: '2024-05-19' })],
  [['upcoming'], leave('2024-05-16', '2024-05-20', { approved: null })],
  [['upcoming'], leave('2024-06-01', null)],
  [['past'], leave('2024-05-14', '2024-05-14')],
  [[], leave('2024-05-14', '2024-05-14', { approved: null })], // over before anybody decided
  [['rejected'], leave('2024-05-15', '2024-05-16', { approved: false })],
])('%j leaves hold case %#', (expected, asked) => {
  const store = leaveStore()
  store.reset([asked])
  const groups = {
    current: store.currentLeaves,
    upcoming: store.upcomingLeaves,
    past: store.pastLeaves,
    rejected: store.rejectedLeaves,
  }
  // The names keep the order in which the groups are written above, and the expected lists follow
  // it.
  const holding = Object.entries(groups).filter(([, leaves]) => leaves.length > 0)
  expect(holding.map(([name]) => name)).toEqual(expected)
})

test('a group begins with its earliest leave', () => {
  // Given as July, June, June, so the order of the store can't pass for the sorted one.
  leaveStore().reset([leave('2024-07-01', null), leave('2024-06-01', null), leave('2024-06-15', null)])
  expect(leaveStore().upcomingLeaves.map(({ startOnDate }) => startOnDate.month)).toEqual([6, 6, 7])
})

test('reminders learn which coming leaves fall on a weekday', () => {
  const [weekend, endless, colleagues] = [
    leave('2024-05-18', '2024-05-19'),
    leave('2024-06-01', null),
    leave('2024-05-20', '2024-05-24', { employee_id: 4003 }),
  ]
  // 18 and 19 May are a Saturday and a Sunday. The endless leave begins on Saturday 1 June and is
  // judged by its first week, which holds both a Sunday and a Monday. The leave from 20 May covers
  // a Monday but belongs to somebody else.
  leaveStore().reset([weekend, endless, colleagues])
  expect(leaveStore().getUpcomingCurrentEmployeeLeaves({ weekday: 7 })).toEqual([weekend, endless])
  expect(leaveStore().getUpcomingCurrentEmployeeLeaves({ weekday: 1 })).toEqual([endless])
  // Without a weekday there is nothing to look for, so the answer is empty and not all leaves.
  expect(leaveStore().getUpcomingCurrentEmployeeLeaves({})).toEqual([])
})

const [SICK, HOLIDAY, DOCTOR, WHOLE_DAYS] = [1, 2, 3, 4]

/** The doctor's visits are counted in hours. */
function offerTypes() {
  // A type counts in hours through a chain: policy 2 of the employee owns allowance 7, and the
  // doctor's type names 7. The other two types name no allowance and so count in days.
  employeeStore().reset([{ id: 4002, access_id: 1002, timeoff_policy_id: 2 }])
  allowanceStore().reset([{ id: 7, timeoff_policy_id: 2, allowance_type: 'hours' }])
  leaveTypeStore().reset([
    { id: HOLIDAY, half_days_units_enabled: true },
    { id: DOCTOR, half_days_units_enabled: true, allowance_ids: [7] },
    { id: WHOLE_DAYS },
  ])
}

// Each row gives the stored last day, the choices made and the last day expected, with days as the
// unit unless a fifth value says otherwise. The stored first day is 3 June. In the second row the
// start goes past the end and returns to 3 June, and the stored 4 June shows again, because the
// end had only been pushed along.
test.each<[string, string | null, (asked: LeaveModel) => void, string | null, LeaveUnit?]>([
  ['moves along with a later first day', '2024-06-04', asked => asked.setStart('2024-06-20'), '2024-06-20'],
  [
    'comes back when that was a mistake',
    '2024-06-04',
    asked => ['2024-06-20', '2024-06-18', '2024-06-03'].forEach(day => asked.setStart(day)),
    '2024-06-04',
  ],
  [
    'stays once somebody has chosen it themselves',
    '2024-06-04',
    asked => {
      // This already shows 20 June as the end. Choosing that same day makes it the person's own
      // choice, so the earlier start in the next step no longer moves it.
      asked.setStart('2024-06-20')
      asked.setEnd('2024-06-20')
      asked.setStart('2024-06-18')
    },
    '2024-06-20',
  ],
  ['is still missing when the same first day is chosen', null, asked => asked.setStart('2024-06-03'), null],
  ['is gone when somebody chooses that there is none', '2024-06-04', asked => asked.setEndless(true), null],
  [
    'is the former one where nobody sees that choice',
    '2024-06-04',
    asked => asked.setEndless(true),
    '2024-06-04',
    TYPES.halfDay,
  ],
  [
    'is the former one for a type that has to end',
    '2024-06-04',
    asked => {
      // The end to return to is the last one chosen, 5 June, and not the stored 4 June.
      asked.setEnd('2024-06-05')
      asked.setEndless(true)
      asked.set({ leave_type_id: HOLIDAY })
    },
    '2024-06-05',
  ],
  ['is the first one where there was none', null, () => {}, '2024-06-03', TYPES.halfDay],
  [
    'stays away though its type has to end by now',
    null,
    asked => asked.set({ leave_type_id: HOLIDAY }),
    null,
  ],
])('the last day %s', (_case, finish_on, choose, expected, unit = TYPES.days) => {
  // Only the sick type may go without an end, which is what the rows that switch to the holiday
  // type rely on.
  leaveTypeStore().reset([{ id: SICK, allow_endless: true }, { id: HOLIDAY }])
  const asked = leave('2024-06-03', finish_on, { id: 5, leave_type_id: SICK })
  choose(asked)
  // Comes after the choices, since the unit decides whether "no end" counts: half a day always
  // shows a last day, if need be the first one.
  asked.askIn(unit)
  expect(asked.getEnd()).toBe(expected)
})

describe('the form of a leave', () => {
  // Runs after the outer setup, so the clock and the bootstrap answer are already in place.
  beforeEach(offerTypes)

  // A number in the steps chooses a type, a text chooses a unit. A chosen unit holds while the
  // type offers it: half days survive choosing the holiday type again but turn into days for a
  // type without half ones. Going to a type that counts hours gives hours, yet choosing that type
  // a second time doesn't override days picked by hand.
  test.each<[string, (number | LeaveUnit)[], LeaveUnit]>([
    ['hours for a type that counts them', [HOLIDAY, DOCTOR], 'hours'],
    ['days again after that', [DOCTOR, HOLIDAY], 'days'],
    ['half days as long as there are some', [HOLIDAY, 'half_day', HOLIDAY], 'half_day'],
    ['days where there are no half ones', [HOLIDAY, 'half_day', WHOLE_DAYS], 'days'],
    ['days of a type that counts hours, if somebody wants them', [DOCTOR, 'days', DOCTOR], 'days'],
    ['hours, whatever was chosen before', [HOLIDAY, 'half_day', DOCTOR], 'hours'],
  ])('asks for a new one in %s', (_case, steps, unit) => {
    const asked = new LeaveModel(LeaveModel.buildNewLeave(4002))
    for (const step of steps)
      if (typeof step === 'number') asked.setType(step)
      else asked.askIn(step)
    expect(asked.unit).toBe(unit)
  })

  // What the platform stores for either unit. The amount appears twice, as 2.5 hours and as 250
  // hundredths, and both have to change together.
  const inDays = { hourly: false, hours_amount: null, hours_amount_in_cents: null, start_time: null }
  const inHours = { hourly: true, hours_amount: 2.5, hours_amount_in_cents: 250, start_time: '10:00' }
  const approved = { approved: true, permissions: { update: false } }
  const halfDay = (asked: LeaveModel) => asked.askIn('half_day', { half_day: 'end_of_day' })
  const threeHours = (asked: LeaveModel) => asked.askIn('hours', { hours_amount: 3 })
  // These texts have the form that `read` below puts together from the draft.
  const [days, hours] = ['days until 15', 'hours (2.5 from 10:00) until 15']

  // What others change meanwhile shows at once in what nobody has touched, and else after a refused save.
  test.each<[string, Attributes, (asked: LeaveModel) => void, Attributes, string, string]>([
    ['nothing; it is approved', inDays, () => {}, approved, `${days}, locked`, `${days}, locked`],
    ['nothing; its unit changes', inHours, () => {}, inDays, days, days],
    ['half a day; it is approved', inDays, halfDay, approved, 'half_day until 15', `${days}, locked`],
    [
      'hours; it is approved',
      inHours,
      threeHours,
      approved,
      'hours (3 from 10:00) until 15',
      `${hours}, locked`,
    ],
    [
      'hours; its unit changes',
      inHours,
      threeHours,
      inDays,
      'hours (3 from 10:00) until 15',
      'hours (3 from 10:00) until 15',
    ],
    [
      'hours, after a look at days; its unit changes',
      inHours,
      asked => {
        // A look at another unit must not lose the 3 hours that were typed.
        threeHours(asked)
        asked.askIn('days')
        asked.askIn('hours')
      },
      inDays,
      'hours (3 from 10:00) until 15',
      'hours (3 from 10:00) until 15',
    ],
    [
      'hours that are put back; its unit changes',
      inHours,
      asked => {
        // Back at the stored 2.5 hours nothing is changed any more, so the draft follows the
        // platform to days at once.
        threeHours(asked)
        asked.askIn('hours', { hours_amount: 2.5 })
      },
      inDays,
      days,
      days,
    ],
    [
      'half a day, and thinks better of it; its unit changes',
      inDays,
      asked => {
        // Choosing half a day and then days again ends where it began, so this draft too counts as
        // untouched and takes over the hours.
        asked.askIn('half_day')
        asked.askIn('days')
      },
      inHours,
      hours,
      hours,
    ],
    [
      'another end, and puts it back; the end changes',
      inDays,
      asked => {
        // The end is back at its stored value, but the new description keeps the draft a changed
        // one. It therefore shows the 15th until it is read again, and then the 17th, since the
        // end itself was not changed.
        asked.setEnd('2024-05-20')
        asked.setEnd('2024-05-15')
        asked.set({ description: 'The sea' })
      },
      { finish_on: '2024-05-17' },
      days,
      'days until 17',
    ],
  ])('shows what is right when somebody asks for %s', async (_case, stored, type, change, before, after) => {
    const known = { employee_id: 4002, leave_type_id: HOLIDAY, half_day: null, permissions: { update: true } }
    // Shadows the text `days` above for the length of this test. The row's own attributes are
    // spread last and win over these.
    const days = { start_on: '2024-05-14', finish_on: '2024-05-15' }
    leaveStore().reset([{ id: 5, approved: null, ...known, ...days, ...stored }])
    const listed = leaveStore().get(5)
    // The draft is a copy of the listed record, so typing doesn't touch the list; the hook then
    // ties the two together.
    const draft = new LeaveModel(listed?.toJS(), leaveStore())
    await renderHook(() => useFollowing(draft, listed))
    const read = () => {
      // In days there is no amount, and the brackets are left out.
      const { hours_amount, start_time } = draft.getAmount()
      const amount = hours_amount === null ? '' : ` (${hours_amount} from ${start_time})`
      const end = draft.getEnd()?.slice(-2)
      return `${draft.unit}${amount} until ${end}${draft.isReadonly ? ', locked' : ''}`
    }

    type(draft)
    // Stands for a refresh of the list while the form is open.
    listed?.receive(change)
    expect(read()).toBe(before)
    fakePlatform({ 'GET /leaves/5': { id: 5, ...change } })
    // Fetches the listed leave, passes its attributes to the draft and drops the draft's changes
    // if it may no longer be updated. This is why half a day turns back into days once the leave
    // is approved.
    await leaveStore().readAgain(draft)
    expect(read()).toBe(after)
    // Moves the start forwards and back again. Where the 16th lies past the end, that pushes the
    // end along, and it has to return to the day just read.
    draft.setStart('2024-05-16')
    draft.setStart('2024-05-13')
    expect(read()).toBe(after) // and not an end from before
  })
})

describe('saving', () => {
  // Fails the way a broken connection does. The request has been recorded by then, so a test can
  // act as if the platform had received it.
  const loseAnswer = () => {
    throw new TypeError('The line is lost')
  }
  // A function and not a constant, because the new leave reads the clock, which is set only when a
  // test begins. It carries a start time and a half day at once, so a test can see which of them
  // the unit lets through.
  const typed = () => ({ ...LeaveModel.buildNewLeave(4002), half_day: 'end_of_day', leave_type_id: DOCTOR })

  test('a new request begins today at the full hour', () => {
    expect(typed()).toMatchObject({ start_on: '2024-05-15', finish_on: '2024-05-15', start_time: '14:00' })
  })

  // What belongs to another unit goes out as null. In hours with no amount given one hour is sent,
  // as 100 hundredths. An amount of 1.15 must become 115, though 1.15 * 100 in floats falls just
  // short of it.
  test.each([
    [TYPES.days, {}, { hours_amount_in_cents: null, start_time: null, half_day: null }],
    [TYPES.halfDay, {}, { hours_amount_in_cents: null, start_time: null, half_day: 'end_of_day' }],
    [TYPES.hours, {}, { hours_amount_in_cents: 100, start_time: '14:00', half_day: null }],
    [TYPES.hours, { hours_amount: '1.15' }, { hours_amount_in_cents: 115 }],
  ])('a new one in %s with %j sends %j', async (unit, chosen, sent) => {
    offerTypes()
    const { requests } = fakePlatform({ 'POST /leaves': { id: 5601 } })
    const asked = new LeaveModel({ ...typed(), ...chosen })
    asked.askIn(unit)
    await asked.saveByType()
    expect(requests[0]?.body).toMatchObject(sent)
    // After the save the draft holds what was sent, together with its new id.
    expect(asked.toJS()).toMatchObject({ id: 5601, ...sent })
  })

  // The three shapes in which a known leave may be stored. The hourly one carries its start time,
  // by which the test tells it apart.
  const inDays = { hours_amount: null, hours_amount_in_cents: null, start_time: null, half_day: null }
  const inHalfDays = { ...inDays, half_day: 'end_of_day' }
  const inHours = { ...inDays, hours_amount: 2.5, hours_amount_in_cents: 250, start_time: '10:00' }
  const typeHours = (asked: LeaveModel, ...hours: number[]) =>
    hours.forEach(hours_amount => asked.set({ hours_amount }))

  // Whatever is sent has to be approved anew, and may undo what a manager has changed meanwhile.
  test.each<[string, Attributes, LeaveUnit, (asked: LeaveModel) => unknown, Attributes[]]>([
    ['half days, after a look at "no end"', inHalfDays, TYPES.halfDay, asked => asked.setEndless(true), []],
    [
      'hours that are put back',
      { ...inHours, hours_amount: '2.5' },
      TYPES.hours,
      asked => typeHours(asked, 3, 2.5),
      [],
    ],
    [
      'days, after half a day was chosen',
      inDays,
      TYPES.days,
      asked => asked.askIn(TYPES.halfDay, { half_day: 'end_of_day' }),
      [],
    ],
    [
      'other hours, with the start that somebody sees',
      inHours,
      TYPES.hours,
      asked => typeHours(asked, 3),
      [{ ...inHours, hours_amount: 3, hours_amount_in_cents: 300 }],
    ],
    [
      'another description',
      { ...inDays, finish_on: null },
      TYPES.days,
      asked => asked.set({ description: 'Flu' }),
      [{ description: 'Flu' }],
    ],
    [
      'days without an end, which may be half a day since an answer was lost',
      { ...inDays, finish_on: null },
      TYPES.days,
      asked => {
        // The refusal leaves it open whether the platform took the half day. Going back to days
        // then looks like no change, but all fields of the unit are sent to be certain of the
        // result.
        asked.askIn(TYPES.halfDay)
        return expect(asked.saveByType()).rejects.toMatchObject({ status: 500 })
      },
      [{ ...inDays, finish_on: null }],
    ],
  ])('of a known leave in %s', async (_case, stored, unit, change, sent) => {
    // Refuses at first, for the one case that saves while it makes its changes; the others send
    // nothing before the answer is replaced.
    const { answers, requests } = fakePlatform({ 'PATCH /leaves/5': refuse(500) })
    leaveTypeStore().reset([{ id: SICK, allow_endless: true }])
    const hourly = stored.start_time !== null
    const asked = leave('2024-09-14', '2024-09-16', { id: 5, leave_type_id: SICK, hourly, ...stored })
    await change(asked)
    // Emptied in place, since the fake platform goes on writing to this same array. What was sent
    // during the change doesn't count.
    requests.length = 0
    answers['PATCH /leaves/5'] = { id: 5 }
    asked.askIn(unit)
    await asked.saveByType()
    // An empty list means that the save made no request at all. So 3 hours put back to 2.5 send
    // nothing, although the stored amount is the text "2.5", and a new description goes out alone.
    expect(requests.map(({ body }) => body)).toEqual(sent)
  })

  // The default of one hour is for a missing amount; a typed 0 stays 0, and 250 hundredths are
  // shown as 2.5.
  test.each<[number, string, Attributes]>([
    [1, 'where nobody has said anything', inDays],
    [2.5, 'where only the hundredths are known', { hours_amount_in_cents: 250 }],
    [0, 'where somebody has typed that', { ...inHours, hours_amount: 0 }],
  ])('the form for hours shows %d %s', (hours, _case, said) => {
    expect(new LeaveModel(said).getAmount(TYPES.hours).hours_amount).toBe(hours)
  })

  test('a new one that was made unheard stays in its unit after a look at another, which no request brings', async () => {
    // With both answers lost, the app can't tell whether the leave was made, and the save fails
    // without an id.
    const { answers, requests } = fakePlatform({ 'POST /leaves': loseAnswer, 'GET /leaves': loseAnswer })
    const asked = new LeaveModel({ ...typed(), leave_type_id: HOLIDAY })
    await expect(asked.saveByType()).rejects.toThrow()
    // Now the list shows a leave with the very values that were sent. The next save recognises it
    // as its own and changes it instead of making a second one.
    answers['GET /leaves'] = [{ ...requests[0]?.body, id: 5601, hourly: false }]
    answers['PATCH /leaves/5601'] = { id: 5601 }
    // Looks at half days and returns to days, so the new end is the one thing left to send.
    asked.askIn(TYPES.halfDay)
    asked.askIn(TYPES.days)
    asked.setEnd('2024-05-17')
    await asked.saveByType()
    expect(requests.at(-1)?.body).toEqual({ finish_on: '2024-05-17' })
    // The unit chosen in the form is not part of what the platform is known to hold.
    expect(asked.committedAttributes.unit).toBeUndefined()
  })

  test('a new one that was made unheard keeps the day that was corrected since, until it is saved', async () => {
    const { answers, requests } = fakePlatform({ 'POST /leaves': loseAnswer, 'GET /leaves': loseAnswer })
    const asked = new LeaveModel(typed())
    // Takes the last day along to the 17th, so both days of the lost request differ from today.
    asked.setStart('2024-05-17')
    await expect(asked.saveByType()).rejects.toThrow()
    // Corrected after the request went out. The leave found later still has the 17th, which must
    // not overwrite this.
    asked.setStart('2024-05-15')
    answers['GET /leaves'] = [{ ...requests[0]?.body, id: 5601 }]
    answers['PATCH /leaves/5601'] = refuse(500)
    await expect(asked.saveByType()).rejects.toMatchObject({ status: 500 })
    // The id is known from the list although the change was refused, and the corrected days are
    // still waiting to be saved.
    expect(asked.toJS()).toMatchObject({ id: 5601, start_on: '2024-05-15', finish_on: '2024-05-15' })
    answers['PATCH /leaves/5601'] = { id: 5601 }
    await asked.saveByType()
    expect(requests.at(-1)?.body).toEqual({ start_on: '2024-05-15', finish_on: '2024-05-15' })
  })

  test('a refusal leaves what was typed for another unit', async () => {
    fakePlatform({ 'POST /leaves': refuse(422, { errors: { start_on: ['taken'] } }) })
    const asked = new LeaveModel(typed())
    await expect(asked.saveByType()).rejects.toEqual({ start_on: ['taken'] })
    // The time and the half day are both still there, so switching units after a refusal finds
    // them as they were typed.
    expect(asked.toJS()).toEqual(typed())
  })
})

describe('what a leave is about', () => {
  beforeEach(() => {
    employeeStore().reset([{ id: 4002, access_id: 1002, timeoff_policy_id: 2 }])
    // Allowances 3 and 7 belong to the employee's present policy 2, and 8 to policy 1, which held
    // in 2023. The type below lists them as 8, 7, 3, so the first one that the employee has now is
    // 7, in hours.
    allowanceStore().reset([
      { id: 3, timeoff_policy_id: 2, allowance_type: 'days', leave_type_ids: [1] },
      { id: 7, timeoff_policy_id: 2, allowance_type: 'hours', leave_type_ids: [1] },
      { id: 8, timeoff_policy_id: 1, allowance_type: 'days', leave_type_ids: [1] },
    ])
    leaveTypeStore().reset([{ id: 1, identifier: 'sick', allowance_ids: [8, 7, 3], visibility: false }])
    policyTimelineStore().reset([
      {
        items: [
          { start_at: '2023-01-01', end_at: '2023-12-31', timeoff_policy_id: 1, policy_assignment_id: 1 },
          { start_at: '2024-01-01', end_at: null, timeoff_policy_id: 2, policy_assignment_id: 2 },
        ],
      },
    ])
  })

  test('it draws on the policy that holds when it starts', () => {
    // Before 2023 no policy holds and nothing is found. The last day of 2023 still draws on
    // allowance 8, and the next day on 3, which stands before 7 in the store; its end is null
    // because policy 2 is open.
    const drawsOn = (start_on: string) => {
      const { allowance, end_at } = leave(start_on, null, { leave_type_id: 1 }).effectiveAllowance
      return [allowance?.id, end_at]
    }
    expect(['2022-05-01', '2023-12-31', '2024-01-01'].map(drawsOn)).toEqual([
      [undefined, undefined],
      [8, '2023-12-31'],
      [3, null],
    ])
    expect(policyTimelineStore().timeline?.currentItem?.policy_assignment_id).toBe(2)
  })

  test('it counts in the unit of the first allowance of its type that the employee has', () => {
    // Hours are added up over the keys, 15.2 and 7.6 making 22.8, and the 2 days are left out
    // because the type counts in hours. The next lines show that keys may also be weekdays and
    // that three thirds of 22 come out as exactly 22.
    const units = { hours: { '2024': 15.2, '2025': 7.6 }, days: { '2024': 2 } }
    const asked = leave('2024-12-31', '2025-01-01', { leave_type_id: 1, used_units: units })
    expect([asked.isHourlyLeaveType, asked.totalDaysOrHours]).toEqual([true, 22.8])
    asked.set({ used_units: { hours: { monday: 22 / 3, tuesday: 22 / 3, wednesday: 22 / 3 } } })
    expect(asked.totalDaysOrHours).toBe(22)
    // For a type on which people work, the used units no longer count towards the total.
    leaveTypeStore().at(0)?.set({ workable: true })
    expect(asked.totalDaysOrHours).toBe(0) // nothing is known about work on these days
  })

  test('why somebody is away is for themselves and those who supervise them', () => {
    const asked = leave('2024-05-15', '2024-05-16', { leave_type_id: 1 })
    expect(asked.leaveTypeName).toBe('Sick leave')
    // Another access id makes the employee a colleague of whoever is signed in. The type isn't
    // visible to everybody, so its name gives way to the general one until the supervision is set
    // below.
    employeeStore().at(0)?.set({ access_id: 1003 })
    expect(asked.leaveTypeName).toBe('Time off')
    employeeStore().at(0)?.set({ timeoff_supervised_by_current: true })
    expect(asked.leaveTypeName).toBe('Sick leave')
  })

  test('its documents are those that name it, and a new one has none', () => {
    documentStore().reset([{ id: 1, leave_id: 5601 }, { id: 2 }])
    // Document 2 names no leave and a new leave has no id. Comparing the two missing values would
    // make them match, so the second check expects an empty list.
    expect(leave('2024-05-15', null, { id: 5601 }).documents.map(({ id }) => id)).toEqual([1])
    expect(leave('2024-05-15', null).documents).toEqual([])
  })

  test('once decided and begun, only who supervises may change it', () => {
    // Both conditions are needed to lock it: at 14:05 a leave of 15 May has begun, but undecided
    // it stays open, and an approved one from 16 May hasn't begun yet.
    const isReadonly = (start: string, approved: boolean | null) =>
      leave(start, null, { approved }).isReadonly
    expect(isReadonly('2024-05-15', true)).toBe(true)
    expect(isReadonly('2024-05-15', null)).toBe(false)
    expect(isReadonly('2024-05-16', true)).toBe(false)
    employeeStore().at(0)?.set({ timeoff_supervised_by_current: true })
    expect(isReadonly('2024-05-15', true)).toBe(false)
  })
})
