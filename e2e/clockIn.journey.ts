/*
 * Clocks people in and out through the widget on home, then compares what the app sent with what
 * the platform has recorded. Each journey signs in under a name whose settings make the case,
 * starts in the morning, which the records show as 09:00, and moves the time on with pass where a
 * duration matters. Where something has to happen outside the app, a second client called terminal
 * talks to the platform directly. Records are read after a message or a button has shown that the
 * app is done, because the reading itself does not wait.
 */
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { holdBeforeCamera, WORKPLACE_CODE } from './harness/camera'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { readTimesheet } from './harness/timesheet'

/** No workplace that the person is assigned to. */
const HELPS_OUT_AT = 53

journey(
  'with the phone alone: in, out, and the day in the table',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, openDay, pass, sent, recordOf } = clockWidget(walk)
    await walk.signIn('phone')
    await openDay()
    await page.getByText('You have not clocked in yet').waitFor()

    // An impatient finger clocks in once.
    await platform.next({ path: '/attendance/shifts/clock_in', delay: 300 })
    // The delay set above keeps the first request unanswered while the second click lands, so
    // exactly one request means that the second click was ignored.
    await button('Clock in').dblclick()
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await sent()).toHaveLength(1)
    expect(await recordOf('phone')).toEqual(['work 09:00 now'])
    await page.getByText('Now').waitFor()

    await pass({ hours: 3, minutes: 30 })
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:00 12:30'])
    await page.getByText('12:30').waitFor()
    // From 09:00 to 12:30 is 3h 30m, and it has to stand in two places. count() does not wait, so
    // the wait for 12:30 must come first.
    expect(await page.getByText('3h 30m').count()).toBe(2)
  },
  MORNING,
)

journey(
  'from one of two workplaces, or from home',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, sent } = clockWidget(walk)
    // The name of the button contains the present choice, so the locator also checks it:
    // workLocation('Home') finds nothing until "Home" has been taken over.
    const workLocation = (choice: string) =>
      page.getByRole('button', { name: new RegExp(`Work location.*${choice}`) })
    await walk.signIn('workplaces')
    await workLocation('Madrid').click()
    await press('Home')
    await workLocation('Home').click()
    await press('Office')
    await press('La Palma')
    await workLocation('La Palma').waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    // The request carries the workplace as the text '52', while the timesheet gives it back as the
    // number 52.
    expect(await sent()).toMatchObject([{ workplace_id: '52', source: 'mobile' }])
    expect(await readTimesheet(platform.url, 'workplaces', TODAY)).toMatchObject([
      { location_type: 'office', workplace_id: 52, clock_in: '09:00' },
    ])
  },
  MORNING,
)

journey(
  'and on after a break where the morning was worked, not where it was to be',
  async walk => {
    const { page, platform } = walk
    const { press, told, pass, sent } = clockWidget(walk)
    await walk.signIn('workplaces')
    await page.getByRole('button', { name: /Work location/ }).click()
    await press('Home')
    await press('Clock in')
    await told('You clocked in successfully')
    await page.getByText('Working from home').waitFor()

    const terminal = await signIn(platform.url, 'workplaces')
    const { id } = (await terminal.get('/attendance/shifts/open_shift')).body
    // The person clocked in from home; the terminal now moves the running shift to an office that
    // is not among the choices of the widget.
    await terminal.patch(`/attendance/shifts/${id}`, { location_type: 'office', workplace_id: HELPS_OUT_AT })
    await setDevice(page, { isForeground: false })
    await pass({ hours: 4 })
    await setDevice(page, { isForeground: true })
    // The app was in the background during the change. This text shows that it has taken over the
    // new place, so the break below starts from the changed shift and not from the one it knew
    // before.
    await page.getByText('Working from the office').waitFor()
    await press('Break')
    await press('Lunch')
    await told('Break started successfully')
    await pass({ minutes: 30 })
    await press('Resume')
    await told('Break ended successfully')
    // Work, break, work: the entry after the break has to carry 53 like the one before it, not the
    // home that was chosen in the widget.
    expect(await readTimesheet(platform.url, 'workplaces', TODAY)).toMatchObject([
      { location_type: 'office', workplace_id: HELPS_OUT_AT },
      { workable: false },
      { location_type: 'office', workplace_id: HELPS_OUT_AT },
    ])
    await press('Clock out')
    await told('You clocked out successfully')
    expect(await sent('clock_out')).toMatchObject([
      { location_type: 'office', workplace_id: String(HELPS_OUT_AT) },
    ])
  },
  MORNING,
)

journey(
  'with the code at the door',
  async walk => {
    const { press, told, button, sent, recordOf } = clockWidget(walk)
    await holdBeforeCamera(walk.page.context(), WORKPLACE_CODE)
    await walk.signIn('qr')
    await press('Clock in')
    await press('Allow')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    // The code is compared as text, since a number would lose the two leading zeros. The camera
    // was given its picture before signing in, so the code is there once access is allowed.
    expect(await sent()).toEqual([expect.objectContaining({ qr_code: '004217', source: 'qr_code' })])
    expect(await recordOf('qr')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'for a part of a project',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    const project = (choice: string) => page.getByRole('button', { name: new RegExp(`Project.*${choice}`) })
    await walk.signIn('projects')
    await project('No project').click()
    await press('Christmas bread')
    await press('Packaging')
    await press('Back')
    // Project and part are shown as one name, joined by a dash, once the sheet has been left with
    // "Back".
    await project('Christmas bread - Packaging').waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 2 })
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await recordOf('projects')).toEqual(['work 09:00 11:00'])

    // The platform knows what it was for: it is proposed again, and can be turned down.
    await page.reload()
    await project('Christmas bread - Packaging').click()
    await press('No project')
    await press('Back')
    await project('No project').waitFor()
  },
  MORNING,
)

journey(
  'although yesterday was never clocked out',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, openDay, recordOf } = clockWidget(walk)
    // The flag is set before signing in, so the app already starts with it.
    await platform.setFeatures({ flags: { dev_time_tracking_check_open_shift: true } })
    await walk.signIn('forgetful')
    await page.getByText('You left an unresolved shift on May 19.').waitFor()
    await press('Close')
    await openDay() // yesterday is put aside, and today has nothing in it yet
    await page.getByText('You have not clocked in yet').waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('forgetful')).toEqual(['work 09:00 now'])

    await page.reload()
    await press('Clock out')
    // Clocking out has to end today's shift although the one of yesterday is open too. The button
    // comes back first, and only then does it mean anything that no problem is shown.
    await button('Clock in').waitFor()
    expect(await page.getByText(/There was a problem/).count()).toBe(0) // yesterday's still runs, as before
    await told('You clocked out successfully')
  },
  MORNING,
)

journey(
  'once yesterday has got its end, also for whoever doesn’t wait for that',
  async walk => {
    const { page, platform } = walk
    const { press, button, recordOf } = clockWidget(walk)
    await walk.signIn('forgetful')
    await press('Resolve')
    await page.getByText('Tuesday, May 19').waitFor()
    await page.getByRole('button', { name: /^To/ }).click()
    await page.locator('input[type=time]').fill('14:00')
    await page.locator('dialog [type=submit]').click()
    // A link leads to another tab while the new end is not saved yet. "Save changes" can be
    // pressed after the return only if the open form has survived that.
    await page.evaluate(() => window.__device?.openLink('quorvelle://expenses'))
    await page.getByRole('tab', { name: 'Expenses', selected: true }).waitFor()
    await page.getByRole('tab', { name: 'Home' }).click()
    // The answer to the change is held back and the person leaves the form meanwhile. Until
    // clearNext is called the widget has to go on offering "Resolve"; "Clock in" may take its
    // place only afterwards.
    await platform.keepSilent('PATCH /attendance/shifts/*')
    await press('Save changes')
    await press('Back')
    await button('Resolve').waitFor()
    await platform.clearNext()
    await button('Clock in').waitFor()
    expect(await recordOf('forgetful', '2026-05-19')).toEqual(['work 09:00 14:00'])
  },
  MORNING,
)

journey(
  'with the buttons alone, where timesheets are not for everybody',
  async walk => {
    const { page } = walk
    const { press, told, button, recordOf } = clockWidget(walk)
    await walk.signIn('buttons')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    // The pattern fits durations such as "3h 30m". None may show here, and the wait for "Clock
    // out" makes sure that the widget has been drawn before they are counted.
    expect(await page.getByText(/\dh \d\dm/).count()).toBe(0)
    expect(await recordOf('buttons')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'not at an office that nobody knows, but from home',
  async walk => {
    const { page } = walk
    const { press, button } = clockWidget(walk)
    await walk.signIn('placeless')
    await page.getByText('Missing information about work locations').waitFor()
    // The button is locked as long as the office is the choice. With "Home" it works again and
    // leads on to the question about the position, which is as far as this journey goes.
    expect(await button('Clock in').isDisabled()).toBe(true)
    await page.getByRole('button', { name: /Work location/ }).click()
    await press('Home')
    await press('Clock in')
    await page.getByText('Enable geolocation clock in').waitFor()
  },
  MORNING,
)

journey(
  'not at all: who is not tracked has no widget',
  async walk => {
    await walk.signIn('pioneer')
    // A count of zero would also be true of a page that is still loading, so this text has to
    // appear first.
    await walk.page.getByText('You’re caught up!').waitFor()
    expect(await clockWidget(walk).button('Clock in').count()).toBe(0)
  },
  MORNING,
)

journey(
  'from home and for a project, once the alarm about yesterday is closed',
  async walk => {
    const { page, platform } = walk
    const { press, told, sent, recordOf } = clockWidget(walk)
    // The name is anchored at its start, so "Project" does not find a button that merely mentions
    // a project further on.
    const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) })
    const terminal = await signIn(platform.url, 'requests')
    await terminal.post('/attendance/shifts/clock_in', { now: '2026-05-19T19:00:00+02:00' })
    // Forgets the clock_in that the terminal has just sent for yesterday; the comparison with
    // sent() below expects the app's own request and no other.
    await platform.forgetRequests()
    await walk.signIn('requests')
    await page.getByText('You left an unresolved shift on May 19.').waitFor()
    await press('Close')
    await row('Work location').click()
    await press('Home')
    await row('Project').click()
    await press('New shop in La Palma')
    await press('Back')
    await press('Clock in')
    await told('You clocked in successfully')
    expect(await sent()).toEqual([
      expect.objectContaining({ location_type: 'work_from_home', project_worker_id: expect.any(Number) }),
    ])
    expect(await recordOf('requests')).toEqual(['work 09:00 now'])
  },
  MORNING,
)
