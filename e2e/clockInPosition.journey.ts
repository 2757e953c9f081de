import { journey, type Journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { readDevice, setDevice } from './harness/device'
import { readTimesheet } from './harness/timesheet'

const CONFIRM = 'Clock in with current location'
const WORKPLACE = { latitude: 28.6835, longitude: -17.7642 }
/** A street further. */
const AWAY = { ...WORKPLACE, latitude: 28.6871, accuracy: 12 }

const allowed = { camera: 'undetermined', location: 'granted', notifications: 'granted' } as const

const sentPositions = async ({ platform }: Journey) =>
  (await platform.requests('POST /attendance/shifts/clock_in')).map(({ body }) => body)

journey(
  'from wherever somebody is, once they have allowed it and confirmed it',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('alert')
    await setDevice(page, { position: { latitude: 43.26, longitude: -2.93, accuracy: 35 } })
    await press('Clock in')
    await press('Enable location permissions')
    await page.getByText('Confirm your location').waitFor()
    await press(CONFIRM)
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await sentPositions(walk)).toMatchObject([
      {
        latitude: 43.26,
        longitude: -2.93,
        accuracy: 35,
        precision_granted: true,
        source: 'mobile_geolocation',
      },
    ])
    expect(await readTimesheet(platform.url, 'alert', TODAY)).toMatchObject([
      { source: 'mobile_geolocation' },
    ])
  },
  MORNING,
)

journey(
  'at the office only inside its area, with a second try',
  async walk => {
    const { page } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('position')
    await setDevice(page, { permissions: allowed, position: AWAY })
    await press('Clock in')
    await page.getByText('Outside of the expected location').waitFor()
    await press('Try again')
    await setDevice(page, { position: { ...AWAY, accuracy: 20 } })
    await press('Try again to clock in')
    await told("You couldn't clock")
    expect(await sentPositions(walk)).toEqual([])

    await setDevice(page, { position: { ...WORKPLACE, accuracy: 12 } })
    await press('Clock in')
    await press(CONFIRM)
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
  },
  MORNING,
)

journey(
  'not while the position is refused, switched off or made up',
  async walk => {
    const { page } = walk
    const { press, leaveSheet } = clockWidget(page)
    await walk.signIn('alert')
    await setDevice(page, { permissions: { ...allowed, location: 'blocked' } })
    await press('Clock in')
    await page.getByText('Allow Quorvelle to use your location').waitFor()
    await press('Enable location permissions')
    expect(await page.evaluate(() => window.__device?.actions)).toEqual([{ did: 'openSettings' }])

    // Back from the system settings, where it is allowed now; but the location services are off.
    await setDevice(page, { isForeground: false, permissions: allowed, areLocationServicesOn: false })
    await setDevice(page, { isForeground: true })
    await page.getByText('We can’t locate you').waitFor()
    await press('Turn on location services')
    await page.getByRole('button', { name: CONFIRM }).waitFor()
    await leaveSheet()

    await setDevice(page, { isPositionSimulated: true })
    await press('Clock in')
    await page.getByText('Fake location detected').waitFor()
    await leaveSheet()
    expect(await sentPositions(walk)).toEqual([])
    expect((await readDevice(page)).areLocationServicesOn).toBe(true)
  },
  MORNING,
)

journey(
  'without a good position after fifteen seconds, with the one there is',
  async walk => {
    const { page } = walk
    const { press, told, leaveSheet } = clockWidget(page)
    await walk.signIn('alert')
    await setDevice(page, { permissions: allowed, position: null })
    await press('Clock in')
    await page.getByText('Loading current location...').waitFor()
    await page.clock.fastForward(15_000)
    const confirm = page.getByRole('button', { name: CONFIRM })
    await confirm.waitFor()
    expect(await confirm.isDisabled()).toBe(true)
    await leaveSheet()

    await setDevice(page, { position: { ...WORKPLACE, accuracy: 2000 } })
    await press('Clock in')
    await page.getByText('Loading current location...').waitFor()
    await page.clock.fastForward(15_000)
    await press(CONFIRM)
    await told('You clocked in successfully')
    expect(await sentPositions(walk)).toMatchObject([{ accuracy: 2000 }])
  },
  MORNING,
)
