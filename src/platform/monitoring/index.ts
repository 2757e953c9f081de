import { createLateService } from '../lateService'
import { withoutQuery } from '../withoutQuery'
import type { Monitoring, MonitoringConfiguration } from './types'

export type { MonitoringLevel } from './types'

const datadog = createLateService(async (configuration: MonitoringConfiguration) => {
  const { CoreConfiguration, DdLogs, DdRum, DdSdkReactNative, TrackingConsent } =
    await import('@datadog/mobile-react-native')

  // The library's own event mappers see a request's status, but not its address.
  const startResource = DdRum.startResource
  DdRum.startResource = (key, method, address, ...rest) =>
    startResource(key, method, withoutQuery(address), ...rest)

  await DdSdkReactNative.initialize(
    new CoreConfiguration(configuration.clientToken, configuration.environment, TrackingConsent.GRANTED, {
      site: 'EU',
      logsConfiguration: {},
      rumConfiguration: {
        applicationId: configuration.applicationId,
        trackInteractions: true,
        useAccessibilityLabel: false, // they name people, and what they ask for
        trackResources: true,
        trackFetchResources: true,
        trackErrors: true,
        nativeCrashReportEnabled: true,
        sessionSampleRate: 1, // of 100
      },
    }),
  )
  return { DdLogs, DdRum, DdSdkReactNative }
})

const call = (action: Parameters<typeof datadog.call<unknown>>[0]) =>
  void datadog.call(action).catch(() => {})

export const monitoring = {
  start: datadog.start,
  log: (level, message, context) => datadog.call(({ DdLogs }) => DdLogs[level](message, context)),
  setUser: user =>
    call(async ({ DdSdkReactNative }) => {
      if ('id' in user) {
        const { id, ...extraInfo } = user
        return DdSdkReactNative.setUserInfo({ id, extraInfo })
      }
      // The library takes no person without an id, so the last one's facts must go first.
      await DdSdkReactNative.clearUserInfo()
      return DdSdkReactNative.addUserExtraInfo(user)
    }),
  showScreen: (key, name) => call(({ DdRum }) => DdRum.startView(key, name)),
} satisfies Monitoring
