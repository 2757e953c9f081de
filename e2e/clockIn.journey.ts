import { journey, type Journey } from './harness'
import { holdBeforeCamera, WORKPLACE_CODE } from './harness/camera'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { readTimesheet } from './harness/timesheet'


/** Lets hours go by for the phone and for the platform. */
async function pass({ page, platform }: Journey, hours: number) {
  const now = new Date(await page.evaluate(() => Date.now()))
  await platform.setClock(new Date(now.getTime() + hours * 3_600_000))
  await page.clock.fastForward(hours * 3_600_000)
}

const entriesOf = async ({ platform }: Journey, person: string, date = TODAY) =>
  (await readTimesheet(platform.url, person, date)).map(({ clock_in, clock_out, workable }) =>
    [workable ? 'work' : 'break', clock_in, clock_out ?? 'now'].join(' '),
  )

journey(
  'with the phone alone: in, out, and the day in the table',
  async walk => {
    const { press, told, button, openDay } = clockWidget(walk.page)
    await walk.signIn('phone')
    await openDay()
    await walk.page.getByText('You have not clocked in yet').waitFor()

    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await entriesOf(walk, 'phone')).toEqual(['work 09:00 now'])

    await pass(walk, 3.5)
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await entriesOf(walk, 'phone')).toEqual(['work 09:00 12:30'])
    await walk.page.getByText('3h 30m').first().waitFor()
  },
  MORNING,
)

journey(
  'from one of two workplaces, or from home',
  async walk => {
    const { page, platform } = walk
    const { press, told } = clockWidget(page)
    await walk.signIn('workplaces')
    await page.getByRole('button', { name: /Work location/ }).click()
    await press('Office')
    await press('La Palma')
    await page.getByRole('button', { name: /Work location.*La Palma/ }).waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    const [entry] = await readTimesheet(platform.url, 'workplaces', TODAY)
    expect(entry).toMatchObject({ location_type: 'office', workplace_id: 52 })

    const [sent] = await platform.requests('POST /attendance/shifts/clock_in')
    expect(sent?.body).toMatchObject({ workplace_id: '52', source: 'mobile' })
  },
  MORNING,
)

journey(
  'with the code at the door',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(page)
    await holdBeforeCamera(page.context(), WORKPLACE_CODE)
    await walk.signIn('qr')
    await press('Clock in')
    await press('Allow')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    const [sent, ...more] = await platform.requests('POST /attendance/shifts/clock_in')
    expect([sent?.body, more]).toMatchObject([{ qr_code: '004217', source: 'qr_code' }, []])
    expect(await entriesOf(walk, 'qr')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'with breaks that have to be long enough',
  async walk => {
    const { page } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('breaks')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass(walk, 4)
    await press('Break')
    await told('Break started successfully')

    await pass(walk, 0.1)
    await press('Resume')
    await page.getByText('Breaks must be at least 15-minute duration (9 minutes left)').waitFor()
    await press('Continue break')
    await pass(walk, 0.1)
    await press('Resume')
    await press('Go back to work')
    await told('Break ended successfully')

    await pass(walk, 4)
    await press('Clock out')
    await page.getByText('You have 2 alerts in your timesheet').waitFor()
    await page.getByRole('button', { name: 'Clock out', exact: true }).last().click()
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await entriesOf(walk, 'breaks')).toEqual([
      'work 09:00 13:00',
      'break 13:00 13:12',
      'work 13:12 17:12',
    ])
  },
  MORNING,
)

journey(
  'with breaks that the platform writes down',
  async walk => {
    const { press, told, button } = clockWidget(walk.page)
    await walk.signIn('automatic')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await button('Break').count()).toBe(0)
    await pass(walk, 8)
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await entriesOf(walk, 'automatic')).toEqual([
      'work 09:00 13:00',
      'break 13:00 13:30',
      'work 13:30 17:00',
    ])
  },
  MORNING,
)

journey(
  'with a break of a chosen kind',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('kinds')
    await press('Clock in')
    await told('You clocked in successfully')
    await press('Break')
    await press('Rest for the eyes')
    await told('Break started successfully')
    await page.getByText('Rest for the eyes').waitFor()
    const [start] = await platform.requests('POST /attendance/shifts/break_start')
    expect(start?.body).toMatchObject({ time_settings_break_configuration_id: 8304 })

    await pass(walk, 0.5)
    await press('Resume')
    await told('Break ended successfully')
    await button('Clock out').waitFor()
    expect(await entriesOf(walk, 'kinds')).toEqual([
      'work 09:00 09:00',
      'break 09:00 09:30',
      'work 09:30 now',
    ])
  },
  MORNING,
)

journey(
  'although yesterday was never clocked out',
  async walk => {
    const { page } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('forgetful')
    await page.getByText('You left an unresolved shift on May 19.').waitFor()
    await button('Resolve').waitFor()
    await press('Close')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await entriesOf(walk, 'forgetful')).toEqual(['work 09:00 now'])

    await page.reload()
    await button('Clock out').waitFor()
  },
  MORNING,
)

journey(
  'for a part of a project',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('projects')
    await page.getByRole('button', { name: /Project.*No project/ }).click()
    await press('Christmas bread')
    await press('Packaging')
    await page.getByRole('button', { name: 'Back' }).click()
    await page.getByRole('button', { name: /Christmas bread - Packaging/ }).waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    const [sent] = await platform.requests('POST /attendance/shifts/clock_in')
    expect(sent?.body).toMatchObject({ subproject_id: 2, project_worker_id: expect.any(Number) })
  },
  MORNING,
)

journey(
  'not at all: who is not tracked has no widget',
  async walk => {
    await walk.signIn('untracked')
    await walk.page.getByRole('tab', { name: 'Home' }).waitFor()
    await walk.page.waitForLoadState('networkidle')
    expect(await clockWidget(walk.page).button('Clock in').count()).toBe(0)
  },
  MORNING,
)
