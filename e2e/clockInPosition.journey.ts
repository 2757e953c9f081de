/*
 * Clocks people in where the platform wants to know their position, and checks what stops them: a
 * missing permission, location services that are off, a simulated position, a place too far away
 * or none at all. setDevice gives the phone its state before or between the taps, and the sheet
 * that opens on "Clock in" has to follow it. Nothing may be sent until the person confirms with a
 * position that counts, so the journeys look at sent() after the refusals as well as after
 * success.
 */
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { readDevice, setDevice } from './harness/device'
import { readTimesheet } from './harness/timesheet'

const CONFIRM = 'Clock in with current location'
/**
 * AWAY keeps the longitude and the accuracy and differs by 0.0036 degrees of latitude, which is
 * about 400 metres to the north.
 */
const WORKPLACE = { latitude: 40.4249, longitude: -3.7065, accuracy: 12 }
/** Some streets further. */
const AWAY = { ...WORKPLACE, latitude: 40.4285 }

/**
 * The literal types kept by "as const" let this serve both as permissions that are already given
 * and as answers to the question for them.
 */
const allowed = { camera: 'undetermined', location: 'granted', notifications: 'granted' } as const

journey(
  'not while the position is refused, switched off or made up, and then from wherever somebody is',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, leaveSheet, sent } = clockWidget(walk)
    await walk.signIn('alert')
    await setDevice(page, {
      answers: { camera: 'granted', location: 'blocked', notifications: 'granted' },
      position: { latitude: 43.26, longitude: -2.93, accuracy: 35 },
    })
    await press('Clock in')
    await page.getByText('Enable geolocation clock in').waitFor()
    await press('Enable location permissions')
    await page.getByText('Allow Quorvelle to use your location').waitFor()
    // The first press met with a refusal that is blocked, so the system will not ask again. The
    // second one therefore has to lead to the settings, which is the only action recorded.
    await press('Enable location permissions')
    expect(await page.evaluate(() => window.__device?.actions)).toEqual([{ did: 'openSettings' }])

    // Back from the system settings, where it is allowed now; but the location services are off.
    await setDevice(page, { isForeground: false, permissions: allowed, areLocationServicesOn: false })
    await setDevice(page, { isForeground: true })
    await page.getByText('We can’t locate you').waitFor()
    // The answers are changed before the button is pressed, because pressing it is what makes use
    // of them.
    await setDevice(page, { answers: allowed })
    await press('Turn on location services')
    await button(CONFIRM).waitFor()
    // The sheet alone could be mistaken, so the state of the device is read too: the services must
    // really be on.
    expect((await readDevice(page)).areLocationServicesOn).toBe(true)
    await leaveSheet()

    await setDevice(page, { isPositionSimulated: true })
    await press('Clock in')
    await page.getByText('Fake location detected').waitFor()
    await leaveSheet()
    // By now the sheet has been opened twice and left without confirming, once with a good
    // position and once with a simulated one.
    expect(await sent()).toEqual([])

    await setDevice(page, { isPositionSimulated: false })
    await press('Clock in')
    await press(CONFIRM)
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    // The coordinates go out as the device gave them. They lie far from WORKPLACE, which does not
    // keep this person from clocking in.
    expect(await sent()).toMatchObject([
      { latitude: 43.26, longitude: -2.93, accuracy: 35, precision_granted: true },
    ])
    expect(await readTimesheet(platform.url, 'alert', TODAY)).toMatchObject([
      { clock_in: '09:00', source: 'mobile_geolocation' },
    ])
  },
  MORNING,
)

journey(
  'at the office only inside its area, with a second try',
  async walk => {
    const { page } = walk
    const { press, told, button, sent, recordOf } = clockWidget(walk)
    await walk.signIn('position')
    await setDevice(page, { permissions: allowed, position: AWAY })
    await press('Clock in')
    await page.getByText('Outside of the expected location').waitFor()
    await press('Try again')
    // Only the accuracy changes, from 12 to 20, so the second try gets a new reading that is still
    // outside the area.
    await setDevice(page, { position: { ...AWAY, accuracy: 20 } })
    await press('Try again to clock in')
    await told("You couldn't clock")
    expect(await sent()).toEqual([])

    // After the failed second try everything starts again from "Clock in", this time inside the
    // area.
    await setDevice(page, { position: WORKPLACE })
    await press('Clock in')
    await press(CONFIRM)
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('position')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'a position counts only until people leave the app, and a made-up one is found out as soon as it is allowed',
  async walk => {
    const { page } = walk
    const { press, button, sent } = clockWidget(walk)
    const leaveApp = () => setDevice(page, { isForeground: false })
    await walk.signIn('position')
    // The position is simulated before the app may read it, so it has to be found out directly
    // after the permission, without another press.
    await setDevice(page, { isPositionSimulated: true })
    await press('Clock in')
    await press('Enable location permissions')
    await page.getByText('Fake location detected').waitFor()

    await leaveApp()
    // The earlier position is gone once the app was left. With none to be had on the return, the
    // sheet has to load again instead of showing an old result.
    await setDevice(page, { isPositionSimulated: false, position: null, isForeground: true })
    await page.getByText('Loading current location...').waitFor()
    await leaveApp()
    // The fifteen seconds pass in the background. The position found on the return still has to be
    // accepted and the button enabled.
    await page.clock.fastForward(15_000)
    await setDevice(page, { position: WORKPLACE, isForeground: true })
    await page.getByText('Confirm your location').waitFor()
    expect(await button(CONFIRM).isEnabled()).toBe(true)

    // A position that was good enough a moment ago must not be used after leaving the app; the new
    // one is outside and has to be refused.
    await leaveApp()
    await setDevice(page, { position: AWAY, isForeground: true })
    await page.getByText('Outside of the expected location').waitFor()
    expect(await sent()).toEqual([])
  },
  MORNING,
)

journey(
  'after fifteen seconds with the position that there is, however vague, but not without any',
  async walk => {
    const { page } = walk
    const { press, told, button, leaveSheet, sent } = clockWidget(walk)
    const waitInVain = async () => {
      // The loading text shows that the waiting has begun. If the clock were moved earlier, the
      // fifteen seconds would be over before the app started to count them.
      await page.getByText('Loading current location...').waitFor()
      await page.clock.fastForward(15_000)
      await button(CONFIRM).waitFor()
    }
    await walk.signIn('alert')
    await setDevice(page, { permissions: allowed, position: null })
    await press('Clock in')
    await waitInVain()
    // The button is there after the time has run out, but without any position there is nothing to
    // confirm.
    expect(await button(CONFIRM).isDisabled()).toBe(true)
    await leaveSheet()

    // An accuracy of 2000 is far too vague to be taken at once, so the full wait is needed before
    // it is accepted and sent as it is.
    await setDevice(page, { position: { ...WORKPLACE, accuracy: 2000 } })
    await press('Clock in')
    await waitInVain()
    await press(CONFIRM)
    await told('You clocked in successfully')
    expect(await sent()).toMatchObject([{ accuracy: 2000 }])
  },
  MORNING,
)

journey(
  'a workplace that lies nowhere is named as the reason, and not the person’s own place',
  async walk => {
    const { page } = walk
    const { press, button, sent } = clockWidget(walk)
    // Set up before signing in, so that the first answers are changed already. The real answer is
    // fetched and its coordinates are emptied: "latitude":40.4249 becomes "latitude":null. The
    // pattern expects no space after the colon.
    await page.route('**/graphql', async route => {
      const response = await route.fetch()
      const body = (await response.text()).replaceAll(/"(latitude|longitude)":[-\d.]+/g, '"$1":null')
      await route.fulfill({ response, body })
    })
    await walk.signIn('position')
    // The person's own position is allowed and would be right, so the missing coordinates of the
    // workplace are the only possible reason for the message.
    await setDevice(page, { permissions: allowed, position: WORKPLACE })
    await press('Clock in')
    await page.getByText('Missing information about work locations').waitFor()
    await button('Close').last().click() // the shield below the sheet has that name as well
    expect(await sent()).toEqual([])
  },
  MORNING,
)
