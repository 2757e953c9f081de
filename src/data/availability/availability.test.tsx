/*
 * Checks the availability functions and hooks against the real Apollo client, with a link that
 * answers from variables instead of a network. A test sets `settings` or `features`, triggers a
 * request or writes to the cache or stores directly, then compares what getters and hooks say.
 * `asked` records each request, so tests can also prove that reading sent none. The cache, the
 * flags and these variables are shared by the tests and set anew before each one.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { of } from 'rxjs'

import { graphqlClient, GraphQLProvider, resetCache } from '@/data/graphql'
import { CompanyModuleAvailabilityFragmentDoc } from '@/data/graphql/generated/fragments/CompanyModuleAvailability'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import type { AttendanceEmployeeSettingsQuery } from '@/data/graphql/generated/operations/AttendanceEmployeeSettings'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { featureStore } from '@/data/rights'
import { accessStore, employeeStore } from '@/data/stores/people'

import * as availability from '.'

type Settings = NonNullable<NonNullable<AttendanceEmployeeSettingsQuery['attendance']>['employeesSetting']>

/**
 * The starting point for the tests, which spread it and change just the fields they are about.
 */
const nothingOn: Settings = {
  __typename: 'AttendanceEmployeesSetting',
  id: 601,
  desktopClockin: false,
  editTimesheetAuthorization: false,
  effectiveAt: null,
  enableBreaks: false,
  enableClockInLocation: false,
  forgotClockOut: 'disabled',
  forgotClockOutToleranceMinutes: null,
  geofencing: false,
  geolocation: false,
  geolocationBlock: false,
  mobileClockin: false,
  overtimeAuthorization: false,
  qrCodeClockin: false,
}

/**
 * The link looks these up when a request arrives, so a test can assign new ones between two
 * requests to play a change on the server.
 */
let settings: Settings
let features: { id: string; available: boolean }[]
let asked: string[]

/**
 * The empty fields are spelled out because Apollo takes a result that lacks a selected field for
 * incomplete. `record` is spread last and brings its `available`.
 */
const feature = (record: { id: string; available: boolean }) => ({
  __typename: 'CompaniesFeatureAvailability',
  additionalUnitPrice: null,
  companyId: 11,
  currencyCode: null,
  description: null,
  externalProductIds: [],
  humanName: record.id,
  module: 'projects',
  name: record.id,
  type: 'boolean',
  usage: null,
  usageLimit: null,
  ...record,
})

graphqlClient.setLink(
  new ApolloLink(({ operationName = '', variables }) => {
    // Name and variables are kept as one string, such as 'AttendanceEmployeeSettings {"id":601}',
    // which makes order and number of requests easy to compare.
    asked.push(`${operationName} ${JSON.stringify(variables)}`)
    const isAboutSettings = operationName === 'AttendanceEmployeeSettings'
    // Whatever is not about the settings gets the list of features, so a test that sends another
    // kind of query needs a branch of its own here.
    const data = isAboutSettings
      ? { attendance: { __typename: 'attendance', employeesSetting: settings } }
      : { companies: { __typename: 'companies', featureAvailabilities: features.map(feature) } }
    return of({ data })
  }),
)

/**
 * `reset` is given the whole list: a test that adds a flag names the earlier ones again, and a
 * call without arguments hands over an empty list.
 */
const switchOn = (...flags: string[]) => featureStore().reset(flags.map(id => ({ id, enabled: true })))

/** Elías signs in; with how he clocks in, or without anything to say about it. */
function signIn(attendanceEmployeesSettingId: number | null) {
  const { apiCore } = bootstrapAnswer
  const [current] = apiCore?.currents ?? []
  if (!apiCore || !current?.employee) throw new Error('The fixture has somebody signed in')
  const employee = { ...current.employee, attendanceEmployeesSettingId }
  // Copied level by level, so the fixture shared with other tests stays as it is.
  const data = { ...bootstrapAnswer, apiCore: { ...apiCore, currents: [{ ...current, employee }] } }
  graphqlClient.writeQuery({ query: BootstrapDocument, data })
}

beforeEach(async () => {
  // Has to come before `signIn`, which writes the bootstrap answer into the very cache that is
  // emptied here.
  await resetCache()
  settings = nothingOn
  features = []
  asked = []
  switchOn()
  signIn(601)
})

/** Renders until the answers are there; `drawn` tells what the screen has shown on the way. */
async function render<Answer>(hook: () => Answer) {
  // `result.current` holds just the latest answer; this list keeps the earlier ones too, so
  // `drawn[0]` is what the first render showed.
  const drawn: Answer[] = []
  const read = () => {
    const answer = hook()
    drawn.push(answer)
    return answer
  }
  return { drawn, ...(await renderHook(read, { wrapper: GraphQLProvider })) }
}

describe('how somebody clocks in', () => {
  const readAll = () => ({
    geofencing: availability.hasGeofencingEnabled(),
    mobile: availability.hasMobileClockInEnabled(),
    position: availability.hasGeolocationEnabled(),
    qr: availability.hasQRClockInEnabled(),
    location: availability.hasClockInLocationEnabled(),
    source: availability.getClockInSource(),
    tolerance: availability.getForgotClockOutToleranceMinutes(),
  })
  const off = {
    geofencing: false,
    mobile: false,
    position: false,
    qr: false,
    location: false,
    source: 'mobile',
    tolerance: 0,
  }

  test('is “not at all” until it was asked, and for whom it was never set; reading asks nobody', async () => {
    expect(readAll()).toEqual(off)
    const { result, unmount } = await render(availability.useHasMobileClockInEnabled)
    expect(result.current).toBe(false)
    await unmount()
    // With null for an id the fetch returns early, which is why `asked` is still empty at the end.
    signIn(null)
    await availability.fetchAttendanceEmployeeSettings()
    expect(readAll()).toEqual(off)
    expect(asked).toEqual([])
  })

  test('changes with each answer, also on screen', async () => {
    settings = { ...nothingOn, mobileClockin: true, qrCodeClockin: true, forgotClockOutToleranceMinutes: 30 }
    const { result } = await render(availability.useHasMobileClockInEnabled)
    // Wrapped in `act` because the answer reaches the cache and makes the mounted hook render
    // again.
    await act(availability.fetchAttendanceEmployeeSettings)
    expect(asked).toEqual(['AttendanceEmployeeSettings {"id":601}'])
    expect(readAll()).toEqual({ ...off, mobile: true, qr: true, source: 'qr_code', tolerance: 30 })
    await waitFor(() => expect(result.current).toBe(true))

    // QR stays on from before, so the source below also shows that position wins over it. The id
    // is the same as in the first request, so the new values show only if the server is asked
    // again.
    settings = { ...settings, geolocation: true, mobileClockin: false }
    await act(availability.fetchAttendanceEmployeeSettings)
    expect(availability.getClockInSource()).toBe('mobile_geolocation')
    await waitFor(() => expect(result.current).toBe(false))
  })

  // The two answers are missing clock-out and reminder, in that order. The flag matters for
  // 'disabled' alone here: it turns the reminder from false to true, while 'missing_clock_out'
  // keeps it off despite the flag.
  test.each([
    ['clock_out_reminder', false, [false, true]],
    ['missing_clock_out', true, [true, false]],
    ['disabled', true, [false, true]],
    ['disabled', false, [false, false]],
  ] as const)(
    'a forgotten clock-out: %s, with the flag for reminders on: %p',
    async (option, isOn, answers) => {
      if (isOn) switchOn('clockout_reminder')
      settings = { ...nothingOn, forgotClockOut: option }
      await availability.fetchAttendanceEmployeeSettings()
      const { result } = await render(() => [
        availability.useHasMissingClockOutEnabled(),
        availability.useHasClockOutReminderEnabled(),
      ])
      expect(result.current).toEqual(answers)
    },
  )

  test('changes of the timesheet are asked for only where the company has that feature', async () => {
    settings = { ...nothingOn, editTimesheetAuthorization: true }
    await availability.fetchAttendanceEmployeeSettings()
    // Mounts the hook afresh for each reading, so the second one looks up the flag switched on in
    // between.
    const read = async () => (await render(availability.useHasEditTimesheetAuthorization)).result.current
    expect(await read()).toBe(false)
    switchOn('time_tracking_edit_timesheet_authorization')
    expect(await read()).toBe(true)
  })
})

describe('what the company has', () => {
  const { projects_management, time_tracking_management, time_tracking_time_alerts } = availability.Features

  test('a feature is not there while it is asked for, nor when nothing is known of it', async () => {
    const { result, drawn } = await render(() => availability.useFeatureAvailability(projects_management))
    // Both states carry the same stand-by record, built by the hook itself: first because no
    // answer is there, then because the answer lists no features. `loading` alone tells them
    // apart.
    const featureAvailability = { id: projects_management, available: false }
    expect(drawn[0]).toMatchObject({ loading: true, featureAvailability })
    expect(result.current).toMatchObject({ loading: false, featureAvailability })

    features = [{ id: projects_management, available: true }]
    // The answer without the feature is already cached, so it takes `retry` to send the second
    // request counted below.
    await act(() => result.current.retry())
    expect(result.current.featureAvailability.available).toBe(true)
    expect(asked).toHaveLength(2)
  })

  test('features of time tracking go by flags, and by the package once the company is moved to one', async () => {
    switchOn('time_tracking')
    const read = (id: availability.FeatureId) =>
      render(() => availability.useTimeTrackingFeatureAvailability(id))
    // Without `dev_packaging_paywalls` the query is skipped. Management maps to the flag
    // `time_tracking` and is there; time alerts map to no flag and are not.
    expect((await read(time_tracking_management)).result.current).toBe(true)
    expect((await read(time_tracking_time_alerts)).result.current).toBe(false)
    expect(asked).toEqual([])

    // Now the package decides: the first render says false while the question is open, then the
    // answer turns it to true.
    switchOn('time_tracking', 'dev_packaging_paywalls')
    features = [{ id: time_tracking_time_alerts, available: true }]
    const { result, drawn } = await read(time_tracking_time_alerts)
    expect([drawn[0], result.current]).toEqual([false, true])
  })

  test('somebody has a timesheet when company, rights and contract say so', () => {
    expect(availability.hasTimeTracking()).toBe(false)
    const fragment = CompanyModuleAvailabilityFragmentDoc
    const data = { __typename: 'CompaniesModuleAvailability' as const, id: 'time_tracking', available: true }
    // Written straight into the cache, under the id that `isModuleAvailable` builds from the type
    // name and the module.
    graphqlClient.writeFragment({ id: 'CompaniesModuleAvailability:time_tracking', fragment, data })
    accessStore().reset([{ id: 1002, current: true }])
    employeeStore().reset([{ id: 4002, access_id: 1002, attendable: true }])
    // There is a timesheet but no clock-in, since the settings were never fetched and mobile
    // clock-in therefore reads as off.
    expect([availability.hasTimeTracking(), availability.hasClockIn()]).toEqual([true, false])
    employeeStore().reset([{ id: 4002, access_id: 1002, attendable: false }])
    expect(availability.hasTimeTracking()).toBe(false)
    accessStore().reset()
    expect(availability.hasTimeTracking()).toBe(false)
  })
})
