/*
 * Puts entries of the timesheet right through the form of a shift, and compares what the app shows
 * with what the platform has recorded. For the person `timesheet` a correction is written down at
 * once; for `requests` it becomes a request that stands as "Pending" beside the old entry until a
 * manager agrees. `timesheetTab` leads to a day, `shiftForm` fills in the form, and `readPending`,
 * `recordOf` and `readTimesheet` tell what has really arrived. Lost, late and refused answers are
 * queued before the press that meets them, and `clearNext` ends the disturbance before the app is
 * expected to recover.
 */
import { FetchEditTimesheetRequestDocument } from '@/data/graphql/generated/operations/FetchEditTimesheetRequest'
import { decide, signIn } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { signOut } from './harness/signOut'
import { readTimesheet, timesheetTab } from './harness/timesheet'
import { until } from './harness/until'

const YESTERDAY = '2026-05-19'

/** What waits for a manager, of these days and in the order of asking. */
async function readPending({ platform }: Journey, ...days: string[]) {
  // Signs in by itself, apart from the page, so the result doesn't depend on what the app has
  // loaded or still remembers. It reads as `requests`, whoever is signed in on the page.
  const person = await signIn(platform.url, 'requests')
  const { data } = await person.graphql(FetchEditTimesheetRequestDocument, { pending: true })
  const { attendance } = data as {
    attendance: { editTimesheetRequestsConnection: { nodes: { date: string }[] } }
  }
  // Requests of other days are left out, so that they don't upset the counts. The order in which
  // the platform lists them is kept, and some journeys compare it.
  return attendance.editTimesheetRequestsConnection.nodes.filter(({ date }) => days.includes(date))
}

/** The form of an entry, and the day below it. */
const shiftForm = (walk: Journey) => {
  const { page } = walk
  const { press, told, recordOf } = clockWidget(walk)
  return {
    /** An entry of the day, as "Shift 08:00 - 13:00". */
    entry: (name: string | RegExp) => page.getByRole('button', { name }),
    press,
    // Sets a time through the dialog of its field. The last step waits until the field itself
    // shows the new time, so that a press on save right afterwards doesn't send the old one.
    async pickTime(label: 'From' | 'To', time: string) {
      await page.getByRole('button', { name: new RegExp(`^${label} `) }).click()
      await page.getByRole('dialog').getByLabel(label).fill(time)
      await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
      await page.getByRole('button', { name: `${label} ${time}` }).waitFor()
    },
    // Ticks nothing. It waits until the form has set the box by itself, as it works out the day
    // from the time that was picked.
    startsNextDay: (checked: boolean) =>
      page.getByRole('checkbox', { name: 'Starts next day (+1d)', checked }).waitFor(),
    told,
    recordOf: (person: string) => recordOf(person, YESTERDAY),
  }
}

journey(
  'putting yesterday right: the day and the month follow, and a second press sends nothing',
  async walk => {
    const { page, platform } = walk
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, recordOf } = shiftForm(walk)
    await walk.signIn('timesheet')
    await open()
    // 08:00 to 13:00 and 13:30 to 16:00 make 5h and 2h 30m; the break doesn't count. With a start
    // at 07:30, the first becomes 5h 30m and the day 8h.
    await day('Tue 19 7h 30m').click()
    await entry('Shift 08:00 - 13:00').click()
    await pickTime('From', '07:30')
    // Half a second keeps the first save under way while the second click falls. Without the delay
    // the form might be gone by then, and the single change would prove little.
    await platform.next({ path: '/attendance/shifts/*', method: 'PATCH', delay: 500 })
    await page.getByRole('button', { name: 'Save changes' }).dblclick()

    await entry('Shift 07:30 - 13:00').waitFor()
    await page.getByText('8h', { exact: true }).waitFor()
    await back()
    await day('Tue 19 8h 00m').waitFor()
    expect(await recordOf('timesheet')).toEqual(['work 07:30 13:00', 'break 13:00 13:30', 'work 13:30 16:00'])
    const isChange = ({ method, path }: { method: string; path: string }) =>
      method === 'PATCH' && path.startsWith('/attendance/')
    const changes = (await platform.requests()).filter(isChange)
    expect(changes).toHaveLength(1)

    await day('Tue 19').click()
    // The beginning is not picked. The form proposes 16:00, when the last work of the day ends,
    // and so the entry will read 16:00 - 17:00.
    await press('Add manual shift')
    await pickTime('To', '17:00')
    // Who doesn't wait for a slow line sees the entry come all the same.
    await platform.keepSilent('POST /attendance/shifts')
    await page.getByRole('button', { name: 'Save changes' }).dblclick()
    await back()
    await platform.clearNext()
    await entry('Shift 16:00 - 17:00').waitFor()
    expect(await platform.requests('POST /attendance/shifts')).toHaveLength(1)
  },
  MORNING,
)

journey(
  'entries and requests whose answers are lost stand there once, as they were last meant',
  async walk => {
    const { page, platform } = walk
    const { open, day } = timesheetTab(walk)
    const { entry, press, pickTime, told, recordOf } = shiftForm(walk)
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').click()
    await press('Add manual shift')
    await pickTime('To', '17:00')
    // The shift is written, but the app doesn't hear of it. If it simply sent the same again,
    // there would be two.
    await platform.loseAnswer('POST /attendance/shifts')
    await press('Save changes')

    await entry('Shift 16:00 - 17:00').click()
    await pickTime('To', '16:30')
    await platform.loseAnswer('PATCH /attendance/shifts/*')
    // It is saved all the same, and stands there though the day can't be read again.
    await platform.next({ path: '/attendance/shifts', method: 'GET', status: 500, times: 20 })
    await press('Save changes')
    await entry('Shift 16:00 - 16:30').waitFor()
    // Up to twenty failing reads were queued. What is left of them has to go before the journey
    // continues, or later steps would meet it.
    await platform.clearNext()
    const written = ['work 08:00 13:00', 'break 13:00 13:30', 'work 13:30 16:00', 'work 16:00 16:30']
    // One entry from 16:00, ending at 16:30: the addition has not been doubled, and the correction
    // has won over the 17:00 that was sent first.
    expect(await recordOf('timesheet')).toEqual(written)

    await entry('Shift 16:00 - 16:30').click()
    await press('Delete shift')
    await platform.loseAnswer('DELETE /attendance/shifts/*')
    await press('Delete')
    await entry('Shift 16:00 - 16:30').waitFor({ state: 'detached' })
    await page.getByText('19 May').waitFor()
    expect(await recordOf('timesheet')).toEqual(written.slice(0, -1))
    // The same losses now meet someone whose corrections are requests, and who therefore sends
    // them by other operations.
    await signOut(page)

    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    await pickTime('From', '07:30')
    await platform.loseAnswer('CreateAttendanceEditTimesheetRequest')
    await press('Send request')
    await told('Edit request saved successfully')
    await entry('Shift 08:00 - 13:00 Pending').click()
    await platform.loseAnswer('DeleteEditTimesheetRequest')
    await press('Delete shift')
    await told('Edit request deleted successfully')
    await entry('Shift 08:00 - 13:00 Pending').waitFor({ state: 'detached' })

    await press('Create request')
    await page.getByLabel('Description').fill('The wedding cake took longer')
    await platform.loseAnswer('POST /api/rest/attendance/overtime_request')
    await press('Save changes')
    await told('Overtime request saved successfully')
    await page.getByText('Your overtime request is pending for review').waitFor()
    expect(await platform.requests('POST /api/rest/attendance/overtime_request')).toHaveLength(1)
  },
  MORNING,
)

journey(
  'a request that has arrived unheard, or is still on its way, is not made twice: what was put right since takes its place',
  async walk => {
    const { platform } = walk
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, told } = shiftForm(walk)
    const readRequests = () => readPending(walk, YESTERDAY)
    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    await pickTime('From', '07:30')
    // Nothing about this answer is changed. It takes the first place in the queue, so that the
    // nine lost answers fall on the looks that follow the sending, when the app tries to find out
    // whether its request has arrived.
    await platform.next({ operation: 'FetchEditTimesheetRequest' }) // the look before it is sent
    await platform.loseAnswer('CreateAttendanceEditTimesheetRequest')
    await platform.loseAnswer('FetchEditTimesheetRequest', 9)
    await press('Send request')
    await told('An error has occurred')
    await platform.clearNext()
    // The app has told of an error, yet the request is there. The next press must therefore change
    // this one rather than add another.
    expect(await readRequests()).toHaveLength(1)
    await pickTime('From', '07:45')
    await press('Send request')
    await told('Edit request saved successfully')
    const correction = { clockIn: '07:45', clockOut: '13:00' }
    expect(await readRequests()).toEqual([expect.objectContaining(correction)])

    await platform.keepSilent('CreateAttendanceEditTimesheetRequest')
    await press('Request new shift')
    await pickTime('To', '20:00')
    await press('Send request')
    await back()
    // The same addition is asked for again while the first is still unanswered. At the end it
    // stands in the list once, behind the correction.
    await press('Request new shift')
    await pickTime('To', '20:00')
    await press('Send request')
    await platform.clearNext()
    await entry('Add request').waitFor()
    const addition = { clockOut: '20:00', requestType: 'create_shift' }
    expect(await readRequests()).toEqual([correction, addition].map(wish => expect.objectContaining(wish)))
  },
  MORNING,
)

journey(
  'a refused correction stays in the form, and out of the timesheet; a refused deletion takes nothing out of it',
  async walk => {
    const { page, platform } = walk
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, told } = shiftForm(walk)
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    // An end at 14:00 runs into the work that begins at 13:30, so the platform refuses by its own
    // rule and no answer has to be queued.
    await pickTime('To', '14:00')
    await page.getByLabel('Observations').fill('The oven was late')

    platform.expectRefusal('/attendance/shifts')
    await press('Save changes')
    await told('This overlaps with another shift')
    await entry('To 14:00').waitFor()
    expect(await page.getByLabel('Observations').inputValue()).toBe('The oven was late')

    // The platform also refuses by an answer that looks like a success: with nothing in it, or with `errors`.
    await platform.next({ path: '/attendance/shifts/*', method: 'PATCH', body: {}, times: 2 })
    // One try for each of the two queued answers. The form has to survive both, and the second
    // failure must be told like the first.
    for (let tries = 0; tries < 2; tries++) {
      await press('Save changes')
      await told('An error has occurred')
    }
    await press('Delete shift')
    await platform.next({ path: '/attendance/shifts/*', method: 'DELETE', body: { errors: ['Not now'] } })
    await press('Delete')
    await told('An error has occurred')
    await entry('To 14:00').waitFor()
    // The form keeps the 14:00 that was typed, while the day still shows the 13:00 that is
    // recorded. Both are looked at, because either could be overwritten by the other.
    await back()
    await entry('Shift 08:00 - 13:00').waitFor()
  },
  MORNING,
)

journey(
  'a change that needs approval waits, and stands in the timesheet once the manager agrees',
  async walk => {
    const { page, platform } = walk
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, told, recordOf } = shiftForm(walk)
    await walk.signIn('requests')
    await open()
    // Without knowing who may change the day, nobody is let to try.
    await day('Tue 19 9h 00m').waitFor()
    // Queued once the month is on screen, so that the failure meets the opening of the day. It is
    // used up there, and "Try again" gets the usual answer.
    await platform.next({ path: '/attendance/employees_settings', status: 500 })
    await day('Tue 19 9h 00m').click()
    await press('Try again')
    await entry('Shift 08:00 - 13:00').click()

    // A note that is taken back leaves nothing to ask for.
    const note = page.getByLabel('Observations')
    // Whether the button is disabled is part of the search, so waiting for it means waiting for
    // that state.
    const send = (disabled: boolean) => page.getByRole('button', { name: 'Send request', disabled })
    await note.fill('The oven')
    await send(false).waitFor()
    await note.fill('')
    await send(true).waitFor()

    // Refused, it can be asked for again.
    await pickTime('From', '07:30')
    // The message of such an error is shown in its own words. A plain text among the `errors` of a
    // PATCH or DELETE ends in the general "An error has occurred" instead.
    await platform.next({
      operation: 'CreateAttendanceEditTimesheetRequest',
      errors: [{ type: 'x', message: 'Not now' }],
    })
    await press('Send request')
    await told('Not now')
    await entry('From 07:30').waitFor()
    await press('Send request')
    await told('Edit request saved successfully')
    await entry('Shift 08:00 - 13:00 Pending').waitFor()
    expect(await recordOf('requests')).toContain('work 08:00 13:00')

    // What was sent unheard can be put back.
    await entry('Pending').click()
    await pickTime('To', '12:30')
    // As with a new request, the first look is let through, and the nine lost answers are left for
    // the looks after the change was sent.
    await platform.next({ operation: 'FetchEditTimesheetRequest' }) // the look before it is sent
    await platform.spoilAnswer('UpdateEditTimesheetRequest')
    await platform.loseAnswer('FetchEditTimesheetRequest', 9)
    await press('Save request changes')
    await told('An error has occurred')
    await platform.clearNext()
    // 13:00 is the end that the form knew before. Compared with that, there would be nothing to
    // save; but the platform may already have 12:30, so the change has to go out.
    await pickTime('To', '13:00')
    await press('Save request changes')
    await entry('Pending').click()
    await entry('To 13:00').waitFor()

    // Opened again while a save is on its way, it shows what comes of that, and doesn't write the old end back.
    const saveLate = async (end: string) => {
      await pickTime('To', end)
      await platform.keepSilent('UpdateEditTimesheetRequest')
      await press('Save request changes')
      await back()
      await entry('Pending').click()
      await platform.clearNext()
    }
    await saveLate('12:30')
    await entry('To 12:30').waitFor()
    await saveLate('12:45')
    // This time nothing waits for 12:45 before the note is typed. Saving the note must send
    // neither the older end nor take the new one back, and this is seen when the request is opened
    // again.
    await note.fill('The oven')
    await press('Save request changes')
    await entry('Pending').click()
    await entry('To 12:45').waitFor()
    expect(await note.inputValue()).toBe('The oven')
    await back()

    await page.getByText('9h', { exact: true }).waitFor()
    // The manager decides while the app is in the background, and coming back to the foreground
    // makes it read the day again. 07:30 to 12:45 is 5h 15m instead of 5h, so the day grows from
    // 9h to 9h 15m.
    await setDevice(page, { isForeground: false })
    await decide(await signIn(platform.url, 'manager'), 'approve', 'Hugo')
    await setDevice(page, { isForeground: true })
    await page.getByText('9h 15m', { exact: true }).last().waitFor()
    await entry('Shift 07:30 - 12:45').waitFor()
    expect(await entry('Pending').count()).toBe(0)
    await back()
    await day('Tue 19 9h 15m').waitFor()
  },
  MORNING,
)

journey(
  'a request to delete an entry can only be taken back: with other times, it would still delete it',
  async walk => {
    const { page } = walk
    const { open, day } = timesheetTab(walk)
    const { entry, press, pickTime, told } = shiftForm(walk)
    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    await pickTime('From', '07:30') // nobody asks for that
    await press('Delete shift')
    await page.getByRole('dialog').getByRole('button', { name: 'Send request' }).click()
    await entry('Shift 08:00 - 13:00 Pending').click()
    await page.getByRole('heading', { name: 'Delete request' }).waitFor()
    // The request shows the recorded beginning, not the 07:30 that was picked before the deletion
    // was asked for.
    await page.getByText('08:00').last().waitFor()
    // The three fields are joined into one search, so a count of zero says that none of them is
    // there.
    expect(await entry('From').or(entry('To')).or(entry('Work location')).count()).toBe(0)
    expect(await page.getByLabel('Observations').isEditable()).toBe(false)
    await press('Delete request')
    await told('Edit request deleted successfully')
    await entry('Shift 08:00 - 13:00 Pending').waitFor({ state: 'detached' })
  },
  MORNING,
)

journey(
  'a workplace and a project need no approval: they are written down at once, beside what is asked for',
  async walk => {
    const { page, platform } = walk
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, told } = shiftForm(walk)
    // `before` belongs to the name of the field that is pressed, so this also checks what was
    // chosen until now: with another value there, the field isn't found.
    const chooseWorkplace = async (before: string, name: string) => {
      await entry(`Work location ${before}`).click()
      await press('Office')
      await press(name)
      await entry(`Work location ${name}`).waitFor()
    }
    const chooseProject = async (before: string, name: string) => {
      await entry(`Project ${before}`).click()
      await press(name)
      await entry(`Project ${name}`).waitFor()
    }
    const readWorkplaces = async () =>
      (await readTimesheet(platform.url, 'requests', YESTERDAY)).map(({ workplace_id }) => workplace_id)
    // Where a shift was planned, only its workplace can be chosen.
    await platform.setFeatures({ flags: { shift_management: false, dev_packaging_paywalls: false } })
    await walk.signIn('requests')
    // Takes the workplace of the first entry of the day, which is the shift from 08:00. It serves
    // as the measure for both changes of place below.
    const [madrid] = await readWorkplaces()
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    await chooseWorkplace('Madrid', 'La Palma')
    await press('Save changes')
    await entry('Shift 08:00 - 13:00').click()
    await entry('Work location La Palma').waitFor()
    const [laPalma] = await readWorkplaces()
    expect(laPalma).not.toBe(madrid)
    // A new workplace alone must not lead to a request, even for someone whose times need
    // approval.
    expect(await platform.requests('CreateAttendanceEditTimesheetRequest')).toEqual([])

    await chooseProject('None', 'Christmas bread')
    await press('Save changes')
    await entry('Shift 08:00 - 13:00').click()
    await chooseProject('Christmas bread', 'New shop in La Palma')
    await chooseWorkplace('La Palma', 'Madrid')
    await pickTime('From', '07:30')
    // One press now has to write down the workplace and ask for the new time. The workplace goes
    // first by PATCH, so its refusal holds the request back, and the second press does both.
    await platform.next({ path: '/attendance/shifts/*', method: 'PATCH', body: { errors: ['Not now'] } })
    await press('Send request')
    await told('An error has occurred') // nothing is asked for before the workplace stands
    await press('Send request')
    await told('Edit request saved successfully')
    await entry('Shift 08:00 - 13:00 Pending').click()
    // Madrid is recorded again although the new time is still pending: the two don't wait for each
    // other.
    expect((await readWorkplaces())[0]).toBe(madrid)
    await chooseProject('New shop in La Palma', 'Christmas bread')
    await press('Save changes')
    await entry('Shift 08:00 - 13:00 Pending').click()
    await entry('Project Christmas bread').waitFor()
    await back()

    // What is only asked for can't be at a workplace yet.
    await press('Request new shift')
    await entry('Work location').click()
    await press('Office')
    await entry('Work location Office').waitFor()

    // A break has no place, but a kind.
    await page.getByRole('tab', { name: 'Break' }).click()
    await entry('Break type Lunch').click()
    await press('Coffee')
    await pickTime('To', '20:00')
    await press('Send request')
    await entry('Add request').click()
    await entry('Break type Coffee').waitFor()
  },
  MORNING,
)

journey(
  'what was forgotten before an evening’s work that ended past midnight is written down for that day, and a later beginning for the next',
  async walk => {
    const { platform } = walk
    const { open, day } = timesheetTab(walk)
    const { entry, press, pickTime, startsNextDay, recordOf } = shiftForm(walk)
    const terminal = await signIn(platform.url, 'timesheet')
    const evening = { date: YESTERDAY, clock_in: '18:00', clock_out: '00:30', workable: true }
    // Written past the app and before the sign-in, so that the day already holds this evening when
    // it is first opened.
    await terminal.post('/attendance/shifts', evening)
    const version = { id: 1, overnight_shifts_calculation_method: 'calendar_day' }
    await platform.next({ path: '/attendance/company_settings_versions', times: 10, body: [version] })
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').click()
    await press('Add manual shift')
    // The last work ends at 00:30, so the proposed beginning lies after midnight and the box is
    // ticked. Picking 16:30 moves it back to the day itself, and the box has to follow.
    await startsNextDay(true)
    await pickTime('From', '16:30')
    await startsNextDay(false)
    await pickTime('To', '17:30')
    await press('Save changes')
    await entry('Shift 16:30 - 17:30').waitFor()
    expect(await recordOf('timesheet')).toContain('work 16:30 17:30')

    await entry('Shift 18:00 - 00:30 (+1d)').click()
    // In a shift from 18:00 to 00:30, 00:10 can only be the one after midnight, so the form moves
    // the beginning to the next day.
    await pickTime('From', '00:10')
    await startsNextDay(true)
    await press('Save changes')
    await entry('Shift 00:10 - 00:30 (+1d)').waitFor()
    // The entry is still found under 19 May, although its own date is now the 20th. From 00:10 to
    // 00:30 it lasts the 20 minutes that are expected.
    const [last] = (await readTimesheet(platform.url, 'timesheet', YESTERDAY)).slice(-1)
    expect(last).toMatchObject({ date: '2026-05-20', clock_in: '00:10', minutes: 20 })
  },
  MORNING,
)

journey(
  'work after midnight stands on the day for which it counts, and so does a request to change it',
  async walk => {
    const { open, choose, day } = timesheetTab(walk)
    const { entry, press, pickTime, startsNextDay } = shiftForm(walk)
    // Both dates are read, since a request that begins after midnight bears the date of the next
    // day.
    const readRequests = () => readPending(walk, '2026-04-14', '2026-04-15')
    await walk.signIn('requests')
    await open()
    await choose('April')
    await day('Tue 14').click()
    await entry('Shift 02:00 - 04:30 (+1d)').click()
    await pickTime('To', '05:00')
    await press('Send request')
    await entry('Shift 02:00 - 04:30 (+1d) Pending').waitFor()

    const evening = 'Shift 20:00 - 01:30 (+1d)'
    await entry(evening).click()
    await pickTime('From', '00:10')
    await startsNextDay(true)
    await press('Send request')
    await entry(`${evening} Pending`).click()
    // The shift stands on the 14th, but its new beginning at 00:10 falls on the 15th, and that is
    // the date that has to be sent.
    expect(await readRequests()).toContainEqual(
      expect.objectContaining({ date: '2026-04-15', clockIn: '00:10' }),
    )

    await startsNextDay(true)
    await pickTime('From', '19:30')
    await startsNextDay(false)
    await press('Save request changes')
    await entry(`${evening} Pending`).waitFor()
    // With a beginning at 19:30, the date goes back from the 15th to the 14th. Both requests keep
    // their places in the order of asking, and `more` shows that the change has not made a third.
    const [ofNight, ofEvening, ...more] = await readRequests()
    expect([ofNight, ofEvening]).toEqual([
      expect.objectContaining({ date: '2026-04-15', clockIn: '02:00' }),
      expect.objectContaining({ date: '2026-04-14', clockIn: '19:30' }),
    ])
    expect(more).toEqual([])
  },
  MORNING,
)

journey(
  'a request whose beginning moves over midnight stays with its entry, also when it is opened from the list',
  async walk => {
    const { page } = walk
    const { open, day, back } = timesheetTab(walk)
    const { press, pickTime, startsNextDay, told } = shiftForm(walk)
    const readRequests = () => readPending(walk, YESTERDAY, '2026-05-20')
    const saved = 'Edit request saved successfully'
    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await day(/^Shift 13:30/).click()
    await pickTime('From', '15:30')
    await pickTime('To', '00:30')
    await press('Send request')
    await day(/^Shift 13:30.*Pending/).click()
    await pickTime('From', '00:10')
    await startsNextDay(true)
    await press('Save request changes')
    await told(saved)
    // The request now bears the date of the 20th, yet belongs to the shift of the 19th. It has to
    // be found beside that shift, even though the two dates differ.
    await day(/^Shift 13:30.*Pending/).waitFor()
    expect(await readRequests()).toMatchObject([{ date: '2026-05-20', clockIn: '00:10' }])

    await back()
    await press('Requests')
    await page.getByRole('tab', { name: 'Edits' }).click()
    await day(/^20\/05\/2026/).click()
    // The list names the request by its own date, the 20th, while the form opened from there is
    // headed by the day of the entry, the 19th. From that day the form works out which beginning
    // is "next day".
    await page.getByText('Tuesday, May 19').waitFor()
    await startsNextDay(true)
    // 23:40 lies before midnight again, so the box loses its tick and the request returns to the
    // 19th, in the list as well.
    await pickTime('From', '23:40')
    await startsNextDay(false)
    await press('Save request changes')
    await day(/^19\/05\/2026/).waitFor()
    expect(await readRequests()).toMatchObject([{ date: YESTERDAY, clockIn: '23:40' }])
  },
  MORNING,
)

journey(
  'overtime is asked for from the day on which it was worked',
  async walk => {
    const { page, platform } = walk
    const { open, day } = timesheetTab(walk)
    const { entry, press, told } = shiftForm(walk)
    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await press('Create request')
    await page.getByLabel('Description').fill('The wedding cake took longer')
    await platform.next({ path: '/api/rest/attendance/overtime_request', method: 'POST', status: 500 })
    await press('Save changes')
    await told('An error has occurred')
    await press('Save changes')
    await told('Overtime request saved successfully')
    await page.getByText('Your overtime request is pending for review').waitFor()
    // The first of the recorded requests is the one that failed, and is skipped. The second is
    // looked at, and `more` must be empty: two presses, two requests.
    const [, sent, ...more] = await platform.requests('POST /api/rest/attendance/overtime_request')
    expect([sent?.body, more]).toMatchObject([{ date: YESTERDAY, hours_amount: 1.5 }, []])

    await press('See request')
    await page.getByLabel('Description').fill('')
    await entry('Save changes').waitFor()
    expect(await entry('Save changes').isDisabled()).toBe(true)
    await press('Back') // what was not saved is gone
    await press('See request')
    await page.getByText('The wedding cake took longer').waitFor()

    // The hours may have been changed on another phone since: only the new words go out.
    await page.getByLabel('Description').fill('The oven was late')
    await press('Save changes')
    await told('Overtime request saved successfully')
    const change = (await platform.requests()).find(
      ({ method, path }) => method === 'PATCH' && path.includes('overtime'),
    )
    // The whole body is compared, so hours or a date sent along with the words would make this
    // fail.
    expect(change?.body).toEqual({ id: expect.any(Number), description: 'The oven was late' })
  },
  MORNING,
)

journey(
  'a shift that was left open is closed from the home screen, with a warning about the missing break',
  async walk => {
    const { page } = walk
    const { press, pickTime, recordOf } = shiftForm(walk)
    await walk.signIn('forgetful')
    await press('Resolve')
    // The shift has been open since 09:00. An end at 17:00 makes 8 hours without a break, more
    // than the 6 after which the warning comes.
    await pickTime('To', '17:00')
    await press('Save changes')
    await page.getByText('After 6 hours of work a 30-minute break is required.').waitFor()
    // The warning doesn't forbid anything: this second press saves the shift as it is, without a
    // break.
    await press('Save shift')
    await page.getByText('You left an unresolved shift on May 19.').waitFor({ state: 'detached' })
    // Clocking in is offered again once the old shift is closed. The new one belongs to today, so
    // yesterday's record below holds a single entry.
    await press('Clock in')
    expect(await recordOf('forgetful')).toEqual(['work 09:00 17:00'])
  },
  MORNING,
)

journey(
  'who has forgotten to clock out gives the end the next morning, on the day that tells so',
  async walk => {
    const { page, platform } = walk
    const { pass, button } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    const { entry, press, pickTime, told, recordOf } = shiftForm(walk)
    const terminal = await signIn(platform.url, 'phone')
    // A shift of 29 hours, from 09:00 on the 17th to 14:00 on the 18th. It is finished before the
    // app starts, and put right at the end of the journey.
    await terminal.post('/attendance/shifts/clock_in', { now: '2026-05-17T09:00+02:00' })
    await terminal.post('/attendance/shifts/clock_out', { now: '2026-05-18T14:00+02:00' })
    await walk.signIn('phone')
    // The clock of this journey starts at 06:50 UTC, which is 08:50 at the offset of two hours
    // used above. That is the beginning shown later as "08:50 - Now".
    await press('Clock in')
    await told('You clocked in successfully')
    await setDevice(page, { isForeground: false })
    // A day goes by in the background, so that the 19th, on which they clocked in, has become
    // yesterday when the app returns.
    await pass({ hours: 24 })
    await setDevice(page, { isForeground: true })
    await open()
    await day('Missing clock out Tue 19').click()
    await entry('Shift 08:50 - Now').click()
    await pickTime('From', '08:30')
    await pickTime('To', '14:00')
    await press('Save changes')
    await entry('Shift 08:30 - 14:00').waitFor()
    await page.getByText('Missing clock out').waitFor({ state: 'detached' })
    expect(await recordOf('phone')).toEqual(['work 08:30 14:00'])

    // Once they had clocked out a day late, at the very hour at which they had gone home.
    await back()
    await day('Sun 17').click()
    await entry('Shift 09:00 - 14:00 (+1d)').click()
    // The field already shows 14:00, but of the next day. Picking the same hour must still count
    // as a change: it brings the end back to the 17th and leaves 5 hours.
    await pickTime('To', '14:00')
    await press('Save changes')
    // The pattern is tied to both ends, because the plain name would also match the old entry,
    // which goes on with "(+1d)".
    await entry(/^Shift 09:00 - 14:00$/).waitFor()

    await page.getByRole('tab', { name: 'Home' }).click()
    await button('Clock in').waitFor()
  },
  { now: new Date(`${YESTERDAY}T06:50:00Z`) },
)

journey(
  'a shift ends on the project that was chosen last, or on none, however late the answer to an earlier choice is',
  async walk => {
    const { page, platform } = walk
    const { open, day } = timesheetTab(walk)
    const { entry, press } = shiftForm(walk)
    // Goes through the whole form each time, from the entry of the day to the save, so the second
    // call opens the shift while the first choice may still be unanswered.
    const choose = async (project: string) => {
      await entry('Shift 08:00 - 13:00').click()
      await page.getByRole('button', { name: /^Project/ }).click()
      await press(project)
      await press('Save changes')
    }
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').click()
    await entry('Shift 08:00 - 13:00').click()
    for (const [field, choice] of [
      ['Project', 'Christmas bread'],
      ['Subproject', 'Recipe'],
      ['Project', 'Christmas bread'], // once more, which takes nothing away
    ] as const) {
      await page.getByRole('button', { name: new RegExp(`^${field}`) }).click()
      await press(choice)
    }
    await page.getByRole('button', { name: /^Subproject.*Recipe/ }).waitFor()
    // None of these choices was saved, so what follows begins with the shift as it was.
    await press('Back')
    // Four seconds leave time to choose "None" before the first project is confirmed. A record
    // that arrives after that has to be deleted again, or the shift would end up on the earlier
    // choice.
    await platform.next({ operation: 'CreateProjectTimeRecord', delay: 4000 })
    await choose('New shop in La Palma')
    await choose('None')
    await until(
      page,
      'the first choice was taken back',
      async () => (await platform.requests('DeleteProjectTimeRecord')).length === 1,
    )
    // Opened after the deletion was sent, so the form is seen once the late answer has had its
    // chance to bring the first project back.
    await entry('Shift 08:00 - 13:00').click()
    await page.getByRole('button', { name: /^Project.*None/ }).waitFor()
  },
  MORNING,
)
