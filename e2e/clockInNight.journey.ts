/*
 * Deals with shifts whose end is hard to place: past midnight, set by a terminal, tapped twice,
 * asked for already, or reached in another time zone. The journeys go back and forth between the
 * widget on home and the timesheet tab, because both have to tell the same about one shift. The
 * records on the platform decide in most of them, and they belong to the day on which the shift
 * began. Clock, time zone and answers of the platform are controlled from here, so the order of
 * the steps is part of each case.
 */
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { pauseClock, runClockUntil } from './harness/pauseClock'
import { timesheetTab } from './harness/timesheet'

/**
 * At the offset of +02:00 this is 22:00, so two and a half hours later it is 00:30 on the next
 * day.
 */
const EVENING = { now: new Date(`${TODAY}T20:00:00Z`) }

journey(
  'a working day over midnight is one day, on home as in the timesheet',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('phone')
    await press('Clock in')
    await told('You clocked in successfully')
    // The app is in the background while midnight passes, so it cannot count along; on its return
    // it has to work out the 2h 30m from the beginning of the shift.
    await setDevice(page, { isForeground: false })
    await pass({ hours: 2, minutes: 30 })
    await setDevice(page, { isForeground: true })
    await page.getByText('2h 30m').waitFor()

    await open()
    await day('Today 2h 30m').click()
    await page.getByText('20 May').waitFor()
    expect(await page.getByText('Missing clock out').count()).toBe(0)
    await day('Shift 22:00 - Now').click()
    await page.getByText('Wednesday, May 20').waitFor()
    await page.getByText('Now', { exact: true }).last().waitFor()
    // A running shift has no end to edit. The wait for "Now" comes first, since counting does not
    // wait for the form.
    expect(await page.getByRole('button', { name: /^To / }).count()).toBe(0)
    await back()
    await back()

    await page.getByRole('tab', { name: 'Home' }).click()
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await recordOf('phone')).toEqual(['work 22:00 00:30'])
    // The half hour after midnight stays with the 20th, so the 21st remains empty.
    expect(await recordOf('phone', '2026-05-21')).toEqual([])
  },
  EVENING,
)

journey(
  'a note that is written while a terminal clocks the person out leaves the end where it is',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('phone')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 4 })
    await open()
    await day(/^Today/).click()
    await day('Shift 09:00 - Now').click()
    const save = button('Save changes')
    await save.waitFor()
    expect(await save.isDisabled()).toBe(true) // nothing was changed
    await page.getByLabel('Observations').fill('The oven was late')

    const terminal = await signIn(platform.url, 'phone')
    // The form was opened at 13:00 with a running shift, and the terminal now ends that shift at
    // 12:30. Saving the note must neither open it again nor put another end in place of 12:30.
    await terminal.post('/attendance/shifts/clock_out', { now: `${TODAY}T12:30:00+02:00` })
    await save.click()
    await day('Shift 09:00 - 12:30').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:00 12:30'])
    await back()
    await page.getByRole('tab', { name: 'Home' }).click()
    await button('Clock in').waitFor()
  },
  MORNING,
)

journey(
  'the second tap on "Clock out" comes too soon for the button that stands there then',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, sent, recordOf } = clockWidget(walk)
    await walk.signIn('buttons')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 1 })
    // The place is measured while "Clock out" stands there. Later taps go to these coordinates,
    // and so hit whatever button has taken its place, as a finger would.
    const place = await button('Clock out').boundingBox()
    if (!place) throw new Error('No button')
    const tap = () => page.mouse.click(place.x + place.width / 2, place.y + place.height / 2)
    // With the clock standing still, the time between the taps depends on runFor alone and not on
    // the speed of the machine.
    await pauseClock(page)
    await tap()
    await runClockUntil(page, 'the other button stands there', () => button('Clock in').isVisible())
    // The taps come 200, 500 and 700 ms after "Clock in" was seen, each one soon after the tap
    // before it. None of them may clock the person in.
    for (const pause of [200, 300, 200]) {
      await page.clock.runFor(pause)
      await tap()
    }
    // The clock has to run again before waiting for the message.
    await page.clock.resume()
    await told('You clocked out successfully')
    // This is the clock_in of the morning; a second one would mean that a hasty tap had counted.
    expect(await sent()).toHaveLength(1)
    expect(await recordOf('buttons')).toEqual(['work 09:00 10:00'])
  },
  MORNING,
)

journey(
  'whoever clocks out to mend the breaks of a night’s work finds the evening’s day with its end',
  async walk => {
    const { page, platform } = walk
    const { press, told, pass, recordOf } = clockWidget(walk)
    const { day } = timesheetTab(walk)
    await walk.signIn('breaks')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 7 })
    await press('Clock out')
    // The answer to clocking out comes late, so the timesheet must not settle for a shift that
    // seems to be still running.
    await platform.next({ path: '/attendance/shifts/clock_out', delay: 1000 })
    await press('Clock out and fix alerts')
    // It is already the 21st at 05:00, but the day to open is the 20th, on which the shift began:
    // 22:00 plus seven hours, marked with (+1d).
    await page.getByText('20 May').waitFor()
    await day('Shift 22:00 - 05:00 (+1d)').click()
    await page.getByLabel('Observations').fill('No time for a break')
    await press('Save changes')
    await press('Save shift')
    await day('Shift 22:00 - 05:00 (+1d)').waitFor()
    expect(await recordOf('breaks')).toEqual(['work 22:00 05:00'])
  },
  EVENING,
)

journey(
  'an end that was asked for already is not asked for again from home',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(walk)
    const terminal = await signIn(platform.url, 'requests')
    // The shift of the day before is still open when the app starts, which is why home offers
    // "Resolve".
    await terminal.post('/attendance/shifts/clock_in', { now: '2026-05-19T19:00:00+02:00' })
    await walk.signIn('requests')
    await press('Resolve')
    await page.getByRole('button', { name: /^To / }).click()
    await page.getByRole('dialog').getByLabel('To').fill('21:00')
    await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    await press('Send request')
    await press('Pending')
    await page.getByRole('button', { name: 'To 21:00' }).waitFor()
    await press('Back')
    await button('Pending').waitFor()
    expect(await button('Resolve').count()).toBe(0)

    // Nor by somebody whose phone could not find out about the request so far.
    await platform.next({ operation: 'FetchEditTimesheetRequest', status: 500, times: 20 })
    // The app starts anew and its query for the request fails up to twenty times, so it cannot
    // know that an end was asked for.
    await walk.open()
    await page.getByRole('button', { name: 'Resolve', disabled: false }).waitFor()
    await press('Resolve')
    // Not knowing has to lead to an error rather than to a second request. As soon as the query
    // works, the same button finds the request and turns into "Pending".
    await told('An error has occurred')
    await platform.clearNext()
    await press('Resolve')
    await button('Pending').waitFor()
  },
  MORNING,
)

journey(
  'a flight makes nobody’s working day longer or shorter',
  async walk => {
    const { page } = walk
    const { press, told, pass, recordOf } = clockWidget(walk)
    // Playwright fixes the time zone of a context when it creates it, so a change on the way needs
    // the DevTools protocol. The timezoneId of the journey is left undefined for that reason, and
    // the browser has to be one based on Chromium.
    const devTools = await page.context().newCDPSession(page)
    const landIn = (timezoneId: string) => devTools.send('Emulation.setTimezoneOverride', { timezoneId })
    await landIn('Europe/Madrid')
    await walk.signIn('breaks')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 4 })
    await page.getByText('4h 00m').waitFor()

    await landIn('America/New_York')
    // At 13:00 in Madrid it is 07:00 in New York, earlier than the shift seems to begin. The app
    // must still show 4h 00m and a start at 09:00.
    await walk.open()
    await page.getByText('4h 00m').click()
    await page.getByText('09:00', { exact: true }).waitFor()
    await press('Break')
    await told('Break started successfully')
    await pass({ minutes: 30 })
    await page.getByRole('button', { name: 'Break time 0h 30m' }).waitFor()
    await press('Resume')
    await told('Break ended successfully')
    await pass({ hours: 1 })
    await press('Clock out')
    await told('You clocked out successfully')
    // The day goes on by the clock with which it began.
    expect(await recordOf('breaks')).toEqual(['work 09:00 13:00', 'break 13:00 13:30', 'work 13:30 14:30'])
  },
  { ...MORNING, timezoneId: undefined },
)
