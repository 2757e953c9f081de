/*
 * Runs `ClockInData` against a sandbox platform in this process, with real requests, a set date,
 * and faults or delays where a test needs them. `loadFor` resets the shared sandbox, signs
 * somebody in and does a first load. The tests then write to the platform by `rpc` and either load
 * again or hand the answer to `follow`, and compare the running shift, the day and its minutes.
 * Dates in "Z" are two hours behind the local times of the actions: 15:00Z is 17:00.
 */
import { fetchAttendanceEmployeeSettings } from '@/data/availability'
import { employeeStore } from '@/data/stores/people'
import {
  OvertimeRequestCollection,
  readBegunShift,
  ShiftCollection,
  shiftStore,
} from '@/data/stores/attendance'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'

import { ClockInData } from './ClockInData'

let sandbox: Sandbox
// Port 0 lets the system pick a free one.
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())
// Otherwise the set date would still hold in the next test.
afterEach(() => jest.useRealTimers())

/** Requests and timers go on; only the date is another one, also for the platform, which runs in this process. */
const setDate = (now: string) => jest.useFakeTimers({ now: new Date(now), advanceTimers: true })

/**
 * The order counts: the date is set before `ClockInData` takes its first reference day from it,
 * the fault is there before the first load, and the id is read after the sign-in. New collections
 * keep one test's shifts out of the next.
 */
async function loadFor(person: string, now: string, fault?: { path: string; status: number; times: number }) {
  setDate(now)
  sandbox.reset()
  if (fault) sandbox.platform.faults.add(fault)
  await signInAs(sandbox.url, person)
  await fetchAttendanceEmployeeSettings()
  const id = employeeStore().currentId ?? undefined
  const data = new ClockInData(id, new ShiftCollection(), new OvertimeRequestCollection())
  await data.reload()
  return data
}

const shiftsOf = ({ todayShifts }: ClockInData) =>
  todayShifts.toArray().map(shift => `${shift.get('date')} ${shift.get('clock_in')}`)

test('a shift that has run since yesterday brings yesterday’s list and estimate, and today’s minutes', async () => {
  const data = await loadFor('forgetful', '2026-05-20T08:00:00Z')
  expect(data.openShift?.clockIn.toISO()).toBe('2026-05-19T09:00:00.000+02:00')
  expect(shiftsOf(data)).toEqual(['2026-05-19 09:00'])
  expect(data.distributionOf(data.referenceDay)?.get('date')).toBe('2026-05-19')
  // A load asks for today's figures as well when the running shift belongs to another day, so
  // there is a 0 here and not `undefined`.
  expect(data.distributionOf('2026-05-20')?.tracked).toBe(0)
})

test('whoever begins a new day over a forgotten shift begins it with nothing', async () => {
  const data = await loadFor('forgetful', '2026-05-20T07:00:00Z')
  const answer = await shiftStore().rpc('clock_in', { now: '2026-05-20T09:00:00+02:00' })
  // Both shifts are work, so `follow` takes the old one for forgotten and adds none of its
  // minutes. The new day also clears what was kept from the day before.
  data.follow(readBegunShift(answer))
  expect(data.openShift?.clockIn.toISO()).toBe('2026-05-20T09:00:00.000+02:00')
  expect([data.referenceDay, data.workedOn(data.referenceDay)]).toEqual(['2026-05-20', 0])

  // That one was forgotten as well, and somebody works in the evening.
  setDate('2026-05-20T19:00:00Z')
  // This time the day stays the same, and again work follows work: the twelve hours from 09:00 to
  // 21:00 must not be added.
  data.follow(readBegunShift(await shiftStore().rpc('clock_in', { now: '2026-05-20T21:00:00+02:00' })))
  expect([data.openShift?.duration, data.workedOn(data.referenceDay)]).toEqual([0, 0])
})

test('work that goes on after midnight is counted with the evening before', async () => {
  const data = await loadFor('breaks', '2026-05-20T20:00:00Z')
  const press = (action: string, now: string) => shiftStore().rpc(action, { now })
  await press('clock_in', '2026-05-20T22:00:00+02:00')
  await press('break_start', '2026-05-20T23:30:00+02:00')
  await press('break_end', '2026-05-21T00:10:00+02:00')
  // It is 01:30 on the 21st by now, yet the shift begun at 00:10 belongs to the 20th. The 90
  // minutes are those from 22:00 to 23:30; the break and the running shift aren't in them.
  setDate('2026-05-20T23:30:00Z')
  await data.reload()
  expect([shiftsOf(data), data.distributionOf(data.referenceDay)?.tracked]).toEqual([
    ['2026-05-20 22:00', '2026-05-20 23:30', '2026-05-21 00:10'],
    90,
  ])
})

test('what has ended counts at once, until the figures hold it; no older load takes that back', async () => {
  const data = await loadFor('phone', '2026-05-20T14:00:00Z')
  await shiftStore().rpc('clock_in', { now: '2026-05-20T16:00:00+02:00' })
  await data.reload()
  setDate('2026-05-20T15:00:00Z')
  // Not awaited: this load begins before the clock-out, and `follow` then raises the count of
  // actions, so its running shift is dropped when it arrives.
  const older = data.refresh()
  await shiftStore().rpc('clock_out', { now: '2026-05-20T17:00:00+02:00' })
  data.follow(undefined)
  const read = () => [data.openShift, data.workedOn('2026-05-20'), data.todayShifts.at(0)?.get('clock_out')]
  const ended = [undefined, 60, '17:00']
  expect(read()).toEqual(ended)
  await older
  expect(read()).toEqual(ended)
  await data.reload()
  expect(read()).toEqual(ended)
})

test('a morning counts once and for its day, also when the figures come late, and later ones are lost', async () => {
  const data = await loadFor('workplaces', '2026-05-20T07:00:00Z')
  // The date moves before the request, so the phone and the action agree on the time.
  const press = async (action: string, now: string) => {
    setDate(now)
    data.follow(readBegunShift(await shiftStore().rpc(action, { now })))
  }
  const setFigures = (fault: object) =>
    sandbox.platform.faults.add({ path: '/attendance/schedule_distributions', ...fault })

  await press('clock_in', '2026-05-20T09:00:00+02:00')
  await data.reload()
  // Ends the work from 09:00 to 12:50, which makes 230 minutes.
  await press('break_start', '2026-05-20T12:50:00+02:00')
  setFigures({ delay: 500 })
  const late = data.reload()
  await new Promise(resolve => setTimeout(resolve, 200))
  // Comes while the load waits for its figures. What ends here is a break, so the 230 stay as they
  // are.
  await press('break_end', '2026-05-20T13:20:00+02:00')
  await late
  // Without new figures, a load for the same day keeps the minutes counted on the phone.
  setFigures({ status: 500 })
  await data.reload()
  expect([data.openShift?.workable, data.workedOn('2026-05-20')]).toEqual([true, 230])

  await press('clock_out', '2026-05-20T17:20:00+02:00')
  // The 230 of the morning and the 240 from 13:20 to 17:20.
  expect(data.workedOn(data.referenceDay)).toBe(470)
  setDate('2026-05-21T08:00:00+02:00')
  // The figures fail again, but a load for another day drops the kept minutes all the same, or the
  // 470 would be carried into the 21st.
  setFigures({ status: 500 })
  await data.reload()
  expect([data.referenceDay, data.workedOn(data.referenceDay)]).toEqual(['2026-05-21', 0])
})

test('what an action ends counts once, also where a load under way hears of it before the phone does', async () => {
  const data = await loadFor('phone', '2026-05-20T14:00:00Z')
  await shiftStore().rpc('clock_in', { now: '2026-05-20T16:00:00+02:00' })
  await data.reload()
  setDate('2026-05-20T15:00:00Z')
  sandbox.platform.faults.add({ path: '/attendance/schedule_distributions', delay: 400 })
  const load = data.refresh()
  await new Promise(resolve => setTimeout(resolve, 200))
  // Reads the minutes worked so far, still 0, before the clock-out is sent. Were they read with
  // the answer, after a load that brought the 60 already, adding the ended hour would make 120.
  const show = data.expectAnswer()
  await shiftStore().rpc('clock_out', { now: '2026-05-20T17:00:00+02:00' })
  await load
  show(undefined)
  expect([data.openShift, data.workedOn('2026-05-20')]).toEqual([undefined, 60])
})

test('a break that a load has found before its action was answered goes on', async () => {
  const data = await loadFor('phone', '2026-05-20T14:00:00Z')
  await shiftStore().rpc('clock_in', { now: '2026-05-20T16:00:00+02:00' })
  setDate('2026-05-20T15:00:00Z')
  const answer = await shiftStore().rpc('break_start', { now: '2026-05-20T17:00:00+02:00' })
  await data.reload()
  // The load has made the break the running shift already. A break followed by a break ends
  // nothing; otherwise the list would give the break an end while it still goes on.
  data.follow(readBegunShift(answer))
  expect(data.todayShifts.models.map(shift => shift.get('clock_out'))).toEqual(['17:00', null])
})

test('every load asks for the day that it is by then', async () => {
  const data = await loadFor('phone', '2026-05-20T15:00:00Z')
  await shiftStore().rpc('clock_in', { now: '2026-05-20T09:00:00+02:00' })
  await shiftStore().rpc('clock_out', { now: '2026-05-20T16:30:00+02:00' })
  await data.reload()
  expect([data.openShift, shiftsOf(data), data.distributionOf(data.referenceDay)?.tracked]).toEqual([
    undefined,
    ['2026-05-20 09:00'],
    450,
  ])

  // The same object goes on into the next day, as in a widget left open overnight.
  setDate('2026-05-21T05:00:00Z')
  await data.reload()
  expect([data.referenceDay, shiftsOf(data), data.distributionOf(data.referenceDay)?.tracked]).toEqual([
    '2026-05-21',
    [],
    0,
  ])
})

test('what can’t be had keeps nobody from seeing that they are clocked in', async () => {
  const data = await loadFor('workplaces', '2026-05-20T07:00:00Z')
  expect(data.lastWorkingShift?.workplaceId).toBeTruthy()
  await shiftStore().rpc('clock_in', { now: '2026-05-20T09:00:00+02:00', source: 'mobile' })
  for (const path of ['periods', 'break_settings', 'schedule_distributions']) {
    sandbox.platform.faults.add({ path: `/attendance/${path}`, status: 500 })
  }
  // The failed requests don't make this reject, and the running shift is taken over even where the
  // figures are missing.
  await data.reload()
  expect(data.openShift?.workable).toBe(true)
})

// A 403 counts as an answer, that there is no last place; a 503 leaves it unknown.
test.each([
  [503, true],
  [403, false],
])('where somebody worked last is unknown after a status of %d: %s', async (status, isUnknown) => {
  const fault = { path: '/attendance/shifts/last_working_shift', status, times: 2 }
  const data = await loadFor('workplaces', '2026-05-20T07:00:00Z', fault)
  expect(data.isLastPlaceLost).toBe(isUnknown)
})

test('a lost answer is asked for again, and after a second one it is known that something is missing', async () => {
  const data = await loadFor('phone', '2026-05-20T07:00:00Z')
  await shiftStore().rpc('clock_in', { now: '2026-05-20T09:00:00+02:00' })
  // One call spoils two requests. A load asks twice for the running shift: after two calls both
  // questions are lost, after one the second gets through.
  const lose = () =>
    sandbox.platform.faults.add({ path: '/attendance/shifts/open_shift', status: 503, times: 2 })
  lose()
  lose()
  await data.reload()
  expect([data.openShift, data.isIncomplete]).toEqual([undefined, true])

  lose()
  await data.reload()
  expect([data.openShift?.workable, data.isIncomplete]).toEqual([true, false])

  sandbox.platform.faults.add({ path: '/attendance/shifts/open_shift', status: 403, times: 2 })
  await data.reload()
  expect(data.isIncomplete).toBe(true) // no refusal says what runs
})
