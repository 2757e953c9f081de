/*
 * Tests the sandbox's attendance and time off over HTTP, signed in as different people. One server
 * is shared by all tests and reset before each; tests that depend on the date reset it again with
 * a time of their own, before anybody signs in. Clock actions carry their own `now`, so a whole
 * night passes without waiting. Refusals are checked together with what they must leave unchanged.
 */
import { CreateAttendanceEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/CreateAttendanceEditTimesheetRequest'
import { createSandbox, type Sandbox } from './index'
import { decide, signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system choose a free one, so the tests read the address from `sandbox.url`.
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

type Client = Awaited<ReturnType<typeof signIn>>

/**
 * Gives only the body, so a refused action shows as `{}`. `more` is spread last and can replace
 * `now` or `source`.
 */
const press = async (person: Client, action: string, now: string, more: object = {}) =>
  (await person.post(`/attendance/shifts/${action}`, { now, source: 'mobile', ...more })).body

test('a night over the clock change counts the minutes that have passed, for the day on which it began', async () => {
  sandbox.reset(new Date('2026-03-28T12:00:00Z'))
  const baker = await signIn(sandbox.url, 'employee')
  const minutes = async () => {
    const [period] = (await baker.get('/attendance/periods?year=2026&month=3')).body
    // The distribution has one entry per day, counted from zero: index 27 is the 28th, a Saturday,
    // and 28 is the 29th.
    return { saturday: period.distribution[27], sunday: period.distribution[28] }
  }

  const office = { location_type: 'office', workplace_id: 51 }
  await press(baker, 'clock_in', '2026-03-28T22:00:00.000+01:00', office)
  expect(await minutes()).toEqual({ saturday: 0, sunday: 0 }) // a shift that runs is not counted yet
  // Closes the first stretch, from 22:00 to 01:00, which is 180 minutes.
  await press(baker, 'break_start', '2026-03-29T01:00:00.000+01:00')
  await press(baker, 'break_end', '2026-03-29T01:30:00.000+01:00')
  // The end of the break opened a new shift at 01:30 on the 29th. It still belongs to the night
  // that began on the 28th, as `reference_date` shows below.
  const open = (await baker.get('/attendance/shifts/open_shift')).body
  expect(open).toMatchObject({ ...office, clock_in: '01:30:00', day: 29, workable: true })
  // The offset is now +02:00. In UTC the stretch runs from 00:30 to 04:00, which makes the 210
  // minutes.
  const last = await press(baker, 'clock_out', '2026-03-29T06:00:00.000+02:00')

  // From half past one to six are three and a half hours: there was no time between two and three.
  expect(last).toMatchObject({
    clock_out: '06:00',
    minutes: 210,
    date: '2026-03-29',
    reference_date: '2026-03-28',
  })
  // Both stretches count for Saturday, though the second lies wholly on Sunday. The half hour of
  // break is in neither.
  expect(await minutes()).toEqual({ saturday: 180 + 210, sunday: 0 })
  expect((await baker.get('/attendance/shifts/open_shift')).body).toEqual({})
})

test('an action that doesn’t fit changes nothing and is answered with nothing', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  const day = '2026-02-03T'
  // Nobody has clocked in yet, so there is nothing that these four could end or interrupt.
  for (const action of ['clock_out', 'forgot_clock_out', 'break_start', 'break_end']) {
    expect(await press(baker, action, `${day}08:00:00+01:00`)).toEqual({})
  }
  await press(baker, 'clock_in', `${day}09:00:00+01:00`)
  expect(await press(baker, 'clock_in', `${day}09:01:00+01:00`)).toEqual({})
  expect(await press(baker, 'break_end', `${day}09:01:00+01:00`)).toEqual({})
  expect(await press(baker, 'clock_out', `${day}08:00:00+01:00`)).toEqual({}) // before it began
  await press(baker, 'break_start', `${day}11:00:00+01:00`)
  expect(await press(baker, 'break_start', `${day}11:01:00+01:00`)).toEqual({})
  // A break is itself the open shift, with `workable` false. It still begins at 11:00, so the
  // second `break_start` a minute later did not move it.
  expect((await baker.get('/attendance/shifts/open_shift')).body).toMatchObject({
    clock_in: '11:00:00',
    workable: false,
  })
})

// Each row names a person, a body that lacks the right proof and one that has it. The refused try
// must not open a shift, or the second `clock_in` would be answered with `{}` too.
test.each([
  ['position', {}, { latitude: 40.42, longitude: -3.7 }],
  ['qr', { qr_code: '123' }, { qr_code: '004217' }],
])('%s clocks in with the proof that the company asks for, and not without', async (person, wrong, right) => {
  const worker = await signIn(sandbox.url, person)
  expect(await press(worker, 'clock_in', '2026-02-03T09:00:00+01:00', wrong)).toEqual({})
  expect(await press(worker, 'clock_in', '2026-02-03T09:00:00+01:00', right)).toMatchObject({
    clock_in: '09:00',
  })
})

test('the timesheet refuses what overlaps, what is reviewed and what somebody else owns', async () => {
  sandbox.reset(new Date('2026-05-20T12:00:00Z'))
  const [baker, colleague] = await Promise.all([signIn(sandbox.url, 'employee'), signIn(sandbox.url, 'mfa')])
  const enter = (date: string, clock_in: string, clock_out: string) =>
    baker.post('/attendance/shifts', { date, clock_in, clock_out, workable: true })

  // A `clock_out` earlier than the `clock_in` means the next day: two hours to midnight and two
  // and a half after it are 270 minutes.
  const { status, body } = await enter('2026-05-17', '22:00', '02:30')
  expect({ status, minutes: body.minutes }).toEqual({ status: 200, minutes: 270 })
  // Lies wholly within the night entered above, so that shift has to be there first.
  expect(await enter('2026-05-17', '23:00', '23:30')).toMatchObject({
    status: 422,
    body: { errors: { base: ['This overlaps with another shift'] } },
  })
  expect((await enter('2026-02-01', '09:00', '10:00')).body.errors.base).toEqual([
    'This day was already reviewed',
  ])
  expect((await colleague.get(`/attendance/shifts/${body.id}`)).status).toBe(401) // waits for a second factor
  // This person is fully signed in, so the answer is 403 and not 401. The owner deletes last,
  // since both refusals need a shift that still exists.
  expect((await (await signIn(sandbox.url, 'qr')).delete(`/attendance/shifts/${body.id}`)).status).toBe(403)
  expect((await baker.delete(`/attendance/shifts/${body.id}`)).status).toBe(204)
})

test('a change that has to be asked for reaches the timesheet once the manager approves', async () => {
  sandbox.reset(new Date('2026-05-20T12:00:00Z'))
  const [seller, manager] = await Promise.all([
    signIn(sandbox.url, 'requests'),
    signIn(sandbox.url, 'manager'),
  ])
  const me = (await seller.get('/employees/me')).body
  const shifts = async () => (await seller.get('/attendance/shifts?date=2026-05-17&year=2026&month=5')).body
  const entry = { date: '2026-05-17', clock_in: '10:00', clock_out: '12:00' }
  // For this person the direct way is closed, which is why the same hours are sent as a request
  // next.
  expect((await seller.post('/attendance/shifts', entry)).body.errors.base).toEqual([
    'Changes have to be requested',
  ])

  await seller.graphql(CreateAttendanceEditTimesheetRequestDocument, {
    employeeId: me.id,
    requestType: 'create_shift',
    date: '2026-05-17',
    clockIn: '10:00',
    clockOut: '12:00',
    workable: true,
  })
  // The request alone puts nothing into the timesheet.
  expect(await shifts()).toEqual([])
  // The refused decision must leave the request open, or the manager's approval on the next line
  // would find nothing to decide.
  expect((await decide(manager, 'approve', 'Hugo', seller)).status).toBe(403)
  expect((await decide(manager, 'approve', 'Hugo')).status).toBe(200)
  expect(await shifts()).toMatchObject([{ clock_in: '10:00', clock_out: '12:00', minutes: 120 }])
})

test('time off draws on its balance while it is asked for, and gives it back when it is rejected', async () => {
  sandbox.reset(new Date('2026-05-20T12:00:00Z'))
  const [baker, manager] = await Promise.all([
    signIn(sandbox.url, 'employee'),
    signIn(sandbox.url, 'manager'),
  ])
  const { id } = (await baker.get('/employees/me')).body
  const types: { id: number; identifier: string }[] = (await baker.get('/leave_types?active=true')).body
  // The id is looked up by its identifier, so the test doesn't depend on how the types are
  // numbered.
  const leave_type_id = types.find(({ identifier }) => identifier === 'holiday')?.id
  // Asks the server anew each time, so every comparison sees the balance as it stands after the
  // last step.
  const left = async () => (await baker.get(`/allowance_stats/${id}/5201/2026-12-31`)).body.available_days
  const before = await left()

  const ask = (start_on: string, finish_on: string, more: object = {}) =>
    baker.post('/leaves', { leave_type_id, start_on, finish_on, ...more })
  // Monday to Sunday: seven days, of which five are taken from the balance. Nobody has approved
  // anything yet.
  const week = (await ask('2026-09-07', '2026-09-13')).body
  expect(await left()).toBe(before - 5) // a weekend costs nothing
  await ask('2026-09-21', '2026-09-21', { half_day: 'beggining_of_day' })
  expect(await left()).toBe(before - 5.5)

  // These two days fall within the week asked for above, which still counts although it is only a
  // request.
  expect((await ask('2026-09-10', '2026-09-11')).body.errors).toHaveProperty('start_on')
  expect((await ask('2026-10-02', '2026-10-01')).body.errors).toHaveProperty('finish_on')
  expect((await ask('2026-10-01', '2026-12-01')).body.errors.messages[0]).toMatch(/days of Holidays are left/)

  await baker.delete(`/leaves/${week.id}`)
  // The five days of the deleted week are back and the half day is still out. The three refused
  // requests took nothing, or the difference would be larger.
  expect(await left()).toBe(before - 0.5)
  // Only the half day is left to decide, and rejecting it brings the balance back to where it
  // began.
  await decide(manager, 'reject', 'Elías')
  expect(await left()).toBe(before)
})
