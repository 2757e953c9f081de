/*
 * Takes people through their breaks: too short, written down by the platform, of a chosen kind,
 * and begun by somebody else. The widget is driven as a person would, time is moved on with pass,
 * and the resulting intervals are read back from the platform, where each entry begins at the
 * minute at which the one before it ended. Some journeys change the shift through a second client
 * or prepare the platform's answers, so that the app has to cope with a state which it did not
 * bring about itself.
 */
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { timesheetTab } from './harness/timesheet'

journey(
  'breaks have to be long enough, and there have to be enough of them',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    await walk.signIn('breaks')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 4 })
    await press('Break')
    await told('Break started successfully')

    await pass({ minutes: 6 })
    await press('Resume')
    // Of 15 minutes 6 have passed, which leaves 9. Going on with the break sends nothing that
    // would end it, so the next 6 minutes add up to 12.
    await page.getByText('Breaks must be at least 15-minute duration (9 minutes left)').waitFor()
    await press('Continue break')
    await pass({ minutes: 6 })
    await press('Resume')
    // Twelve minutes are still too few, but the person may insist; the break is then recorded as
    // it was, from 13:00 to 13:12.
    await press('Go back to work')
    await told('Break ended successfully')

    await pass({ hours: 4 })
    await press('Clock out')
    await page.getByText('You have 2 alerts in your timesheet').waitFor()
    // The sheet with the alerts has a "Clock out" of its own besides the one in the widget; the
    // last of them is the one that confirms.
    await button('Clock out').last().click()
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await recordOf('breaks')).toEqual(['work 09:00 13:00', 'break 13:00 13:12', 'work 13:12 17:12'])
  },
  MORNING,
)

journey(
  'the platform writes breaks down where nobody has to think of them',
  async walk => {
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    await walk.signIn('automatic')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    // "Clock out" has been waited for, so the widget is drawn and a missing "Break" is really
    // missing.
    expect(await button('Break').count()).toBe(0)
    await pass({ hours: 8 })
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    // Eight hours from 09:00 end at 17:00. Nobody pressed anything in between, so the half hour
    // from 13:00 comes from the platform and leaves 7h 30m of work.
    expect(await recordOf('automatic')).toEqual(['work 09:00 13:00', 'break 13:00 13:30', 'work 13:30 17:00'])
  },
  MORNING,
)

journey(
  'a break of a chosen kind is called by its name',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, sent, recordOf } = clockWidget(walk)
    await walk.signIn('kinds')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 1 })
    await press('Break')
    await press('Rest for the eyes')
    await told('Break started successfully')
    await page.getByText('Rest for the eyes').waitFor()
    // The app has to send the id of the kind that was tapped, not its name.
    expect(await sent('break_start')).toMatchObject([{ time_settings_break_configuration_id: 8304 }])

    await pass({ minutes: 30 })
    await press('Resume')
    await told('Break ended successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('kinds')).toEqual(['work 09:00 10:00', 'break 10:00 10:30', 'work 10:30 now'])
  },
  MORNING,
)

journey(
  'a kind of break that was chosen too late, or for another day, starts and names no other one',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, pass, sent, recordOf } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('kinds')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 1 })
    await press('Break')
    await button('Coffee').waitFor()

    const terminal = await signIn(platform.url, 'kinds')
    // The list of kinds is still open on the phone while the shift ends elsewhere, which makes the
    // choice in it outdated.
    await terminal.post('/attendance/shifts/clock_out', { now: `${TODAY}T10:00:00+02:00` })
    await setDevice(page, { isForeground: false })
    await setDevice(page, { isForeground: true })
    // The open sheet hides the widget from the accessibility tree, hence includeHidden. Without
    // this wait "Coffee" could be pressed before the app has heard that the shift is over.
    await page.getByRole('button', { name: 'Clock in', exact: true, includeHidden: true }).waitFor()
    await press('Coffee')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Break').waitFor()
    // The late tap on "Coffee" must not have sent anything, neither at once nor after clocking in
    // again.
    expect(await sent('break_start')).toEqual([])

    await pass({ hours: 1 })
    await press('Break')
    await press('Coffee')
    await told('Break started successfully')
    await open()
    // With the coffee break running, a break of another kind is added to the day before. That form
    // proposes "Lunch", and saving it must not rename the running break on home.
    await day(/^Tue 19/).click()
    await press('Add manual shift')
    await page.getByRole('tab', { name: 'Break' }).click()
    await page.getByRole('button', { name: 'Break type Lunch' }).waitFor()
    await page.getByRole('button', { name: /^To / }).click()
    await page.getByRole('dialog').getByLabel('To').fill('23:30')
    await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    await press('Save changes')
    await day(/- 23:30/).waitFor()
    await back()
    await page.getByRole('tab', { name: 'Home' }).click()
    await page.getByRole('button', { name: /^Coffee/ }).waitFor()
    // Nothing moved the clock between clocking out and in again, so the second entry starts at
    // 10:00 as well. The break added to the 19th does not appear, since these are the entries of
    // today.
    expect(await recordOf('kinds')).toEqual(['work 09:00 10:00', 'work 10:00 11:00', 'break 11:00 now'])
  },
  MORNING,
)

journey(
  'whether the day ended as planned is asked of people at work, not of those on a break',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(walk)
    const terminal = await signIn(platform.url, 'employee')
    // Both bookings are made before signing in, so the app opens in the middle of a break. Its own
    // clock stands at 20:00 UTC, which is 22:00 at the offset used here, nine hours after the
    // break began.
    await terminal.post('/attendance/shifts/clock_in', { now: `${TODAY}T09:00:00+02:00` })
    await terminal.post('/attendance/shifts/break_start', { now: `${TODAY}T13:00:00+02:00` })
    await walk.signIn('employee')
    await button('Resume').waitFor()
    expect(await page.getByText('Confirm estimated').count()).toBe(0)
    await press('Resume')
    await told('Break ended successfully')
    await button('Clock out').waitFor()
  },
  { now: new Date(`${TODAY}T20:00:00Z`) },
)

journey(
  'whoever ends a break that the platform began is told that others will see it',
  async walk => {
    const { platform } = walk
    const { press, told, button, sent } = clockWidget(walk)
    // A running entry that is not workable is a break, and automatic_clock_in marks it as begun by
    // the platform.
    const openShift = {
      id: 1,
      year: 2026,
      month: 5,
      day: 20,
      clock_in: '08:50:00',
      workable: false,
      automatic_clock_in: true,
    }
    // The same open shift is served up to a hundred times, also after the break has been ended.
    // That is why "Resume" is expected again at the end of this journey.
    await platform.next(
      { path: '/attendance/shifts/open_shift', times: 100, body: openShift },
      { path: '/attendance/shifts/break_end', body: { id: 1 } },
    )
    await walk.signIn('breaks')
    await press('Resume')
    await press('Cancel')
    await press('Resume')
    // "Cancel" closes the question without sending anything, and the second "Resume" merely asks
    // it again.
    expect(await sent('break_end')).toEqual([])
    await press('Back to work')
    await told('Break ended successfully')
    await button('Resume').waitFor()
    expect(await sent('break_end')).toHaveLength(1)
  },
  MORNING,
)
