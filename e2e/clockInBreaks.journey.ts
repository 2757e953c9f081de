import { journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'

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
    await page.getByText('Breaks must be at least 15-minute duration (9 minutes left)').waitFor()
    await press('Continue break')
    await pass({ minutes: 6 })
    await press('Resume')
    await press('Go back to work')
    await told('Break ended successfully')

    await pass({ hours: 4 })
    await press('Clock out')
    await page.getByText('You have 2 alerts in your timesheet').waitFor()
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
    expect(await button('Break').count()).toBe(0)
    await pass({ hours: 8 })
    await press('Clock out')
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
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
  'whoever ends a break that the platform began is told that others will see it',
  async walk => {
    const { platform } = walk
    const { press, told, button, sent } = clockWidget(walk)
    const openShift = {
      id: 1,
      year: 2026,
      month: 5,
      day: 20,
      clock_in: '08:50:00',
      workable: false,
      automatic_clock_in: true,
    }
    await platform.next(
      { path: '/attendance/shifts/open_shift', times: 100, body: openShift },
      { path: '/attendance/shifts/break_end', body: { id: 1 } },
    )
    await walk.signIn('breaks')
    await press('Resume')
    await press('Cancel')
    await press('Resume')
    expect(await sent('break_end')).toEqual([])
    await press('Back to work')
    await told('Break ended successfully')
    await button('Resume').waitFor()
    expect(await sent('break_end')).toHaveLength(1)
  },
  MORNING,
)
