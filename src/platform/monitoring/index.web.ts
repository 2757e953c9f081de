/*
 * Sends logs and real-user monitoring from the browser to Datadog. Both libraries are imported
 * together, set up with the same token, environment and site, and then handed to the actions that
 * go through `datadog.call`. Before an event leaves, the addresses of its view, and of a requested
 * resource, lose their query.
 */
import { createLateService } from '../lateService'
import { withoutQuery } from '../withoutQuery'
import type { Monitoring, MonitoringConfiguration } from './types'

export type { MonitoringLevel } from './types'

/**
 * Changes the view in place, since the library sends the very event that `beforeSend` was given.
 * An empty referrer stays as it is.
 */
function hideQueries(view: { url: string; referrer?: string }) {
  view.url = withoutQuery(view.url)
  if (view.referrer) view.referrer = withoutQuery(view.referrer)
}

const datadog = createLateService(async (configuration: MonitoringConfiguration) => {
  const [{ datadogLogs }, { datadogRum }] = await Promise.all([
    import('@datadog/browser-logs'),
    import('@datadog/browser-rum'),
  ])
  const shared = {
    clientToken: configuration.clientToken,
    env: configuration.environment,
    site: 'datadoghq.eu',
    trackingConsent: 'granted',
  } as const
  datadogLogs.init({
    ...shared,
    forwardErrorsToLogs: false,
    beforeSend: event => {
      hideQueries(event.view)
      // Anything but `false` lets the event go out.
      return true
    },
  })
  datadogRum.init({
    ...shared,
    applicationId: configuration.applicationId,
    trackUserInteractions: true,
    defaultPrivacyLevel: 'mask', // what is pressed names people, and what they ask for
    trackResources: true,
    trackViewsManually: true,
    sessionSampleRate: 1, // of 100
    sessionReplaySampleRate: 0,
    beforeSend: event => {
      hideQueries(event.view)
      if (event.type === 'resource') event.resource.url = withoutQuery(event.resource.url)
      return true
    },
  })
  return { datadogLogs, datadogRum }
})

/**
 * For calls that nobody waits for: a failure is swallowed here, while `log` returns its promise
 * and lets the caller see it.
 */
const call = (action: Parameters<typeof datadog.call<unknown>>[0]) =>
  void datadog.call(action).catch(() => {})

export const monitoring = {
  start: datadog.start,
  log: (level, message, context) =>
    datadog.call(({ datadogLogs }) => datadogLogs.logger[level](message, context)),
  setUser: user =>
    call(({ datadogLogs, datadogRum }) => {
      // Each library keeps a user of its own, so both must be told.
      datadogLogs.setUser(user)
      datadogRum.setUser(user)
    }),
  // With `trackViewsManually` on, a view starts only when this is called.
  showScreen: (_key, name) => call(({ datadogRum }) => datadogRum.startView(name)),
} satisfies Monitoring
