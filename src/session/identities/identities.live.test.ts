/*
 * Signs in against a local sandbox and checks what the analytics, monitoring and crash services
 * are told about the person before and after. The calls that would reach those services are
 * replaced by spies, while the sign-in, the bootstrap and the code that gathers the facts run for
 * real. Both rounds go through tellServices, so the only difference between them is who is signed
 * in.
 */
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { performLogin } from '@/session'
import { setFastStorageItem } from '@/core/storage'
import { fetchBootstrap } from '@/data/context'
import { analytics } from '@/platform/analytics'
import { crashReports } from '@/platform/crashReports'
import { location } from '@/platform/location'
import { monitoring } from '@/platform/monitoring'
import { nfc } from '@/platform/nfc'
import { notifications } from '@/platform/notifications'
import { createSandbox, type Sandbox } from '~/sandbox'

import { addSessionInfoToSentryScope, setupAmplitudeRuntime, setupDatadogUser } from '.'

jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))
// These three answers stand behind nfc_support, the two location flags and mobile_notifications in
// the expected device facts.
jest.spyOn(nfc, 'isSupported').mockResolvedValue(true)
jest.spyOn(location, 'getPermission').mockResolvedValue('denied')
jest.spyOn(notifications, 'getPermission').mockResolvedValue({
  status: 'granted',
  granted: true,
  canAskAgain: false,
  expires: 'never',
})
const identify = jest.spyOn(analytics, 'identify').mockImplementation(() => {})
const setUserId = jest.spyOn(analytics, 'setUserId').mockImplementation(() => {})
const setMonitoringUser = jest.spyOn(monitoring, 'setUser').mockImplementation(() => {})
const setCrashUser = jest.spyOn(crashReports, 'setUser').mockImplementation(() => {})

async function tellServices(loggedIn: boolean) {
  addSessionInfoToSentryScope()
  setupDatadogUser()
  await setupAmplitudeRuntime({ loggedIn })
}

const SAMPLED_FLAG = 'sampling_feature_flags.graphql_persistence'

let sandbox: Sandbox
// The endpoint is built from the url of the running sandbox, so this has to finish before the
// first request.
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = {
      apiEndpoint: `${sandbox.url}/platform`,
      amplitudeApiKey: 'key',
      datadogClientToken: 'token',
      datadogRUMApplicationId: 'id',
    }
  })
})
afterAll(() => sandbox.close())

const device = {
  locale: 'en',
  app_version: expect.any(String),
  mobile_foreground_location_permission_granted: false,
  mobile_precise_location_granted: false,
  mobile_notifications: 'granted',
  nfc_support: true,
}

test('before sign-in the services learn about the device alone, afterwards also about the person', async () => {
  await tellServices(false)
  // The whole argument list is compared, so a fact about a person or company that slipped in here
  // would fail the test.
  expect(identify.mock.lastCall).toEqual([device])
  // Without an access id, addSessionInfoToSentryScope and setupDatadogUser return before they name
  // anybody.
  for (const setUser of [setUserId, setMonitoringUser, setCrashUser]) expect(setUser).not.toHaveBeenCalled()

  await performLogin('manager@quorvelle.test', 'quorvelle')
  setFastStorageItem(SAMPLED_FLAG, true) // or chance would decide, anew after each sign-in
  await fetchBootstrap()
  await tellServices(true)

  const company = { company_id: 11, company_name: 'Horno Aurora' }
  expect(identify.mock.lastCall).toEqual([
    {
      ...device,
      ...company,
      feature_flags: [SAMPLED_FLAG],
      company_size: '50-100',
      company_plan: 'enterprise',
      company_market: 'es',
      company_industry: 'food',
      company_seats: 60,
      user_role_type: 'manager',
      user_email: 'manager@quorvelle.test',
      is_welcome_space: false,
    },
  ])
  expect(setUserId).toHaveBeenCalledWith('1001')
  // The company's size is missing on purpose: for crash reports it goes out as a tag, through
  // setTags, not with the user. The id is a string because the access id is converted on the way.
  expect(setCrashUser).toHaveBeenCalledWith({ id: '1001', ...company, locale: 'en' })
  // setupDatadogUser does nothing unless isDatadogEnabled() holds, so this call also shows that it
  // holds here.
  expect(setMonitoringUser).toHaveBeenCalledWith({
    id: '1001',
    ...company,
    company_size: '50-100',
    company_industry: 'food',
    locale: 'en',
  })
})
