import { env } from '@/core/config'
import { deviceConsole, DemoLogger } from '@/core/logging'
import { navigationRef } from '@/core/navigation'
import { increaseInteractions } from '@/core/storage'
import { analytics } from '@/platform/analytics'

import { logEvents } from './logEvents'

type EventProperties = Record<string, unknown>

/** Screens from which many events can come, so that an event tells it came from there. */
const ROUTES_AS_SOURCE = ['Home']
const LOGGED_PUSH_NOTIFICATIONS = ['attach_invoice']
const LONGEST_DEMO_SEND = 5000

/**
 * Records an event, and counts it as an interaction for the review prompt. Never pass what a person typed, nor a
 * position or a code. The answer is for those who must wait until the event was sent.
 */
export function log(eventName: string, properties?: EventProperties | null): Promise<void> | null {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined
  const sent = send(
    eventName,
    route && ROUTES_AS_SOURCE.includes(route) ? { ...properties, source: route } : (properties ?? undefined),
  )
  void increaseInteractions()
  return sent
}

function send(eventName: string, properties: EventProperties | undefined) {
  if (!env().amplitudeApiKey) {
    if (properties) deviceConsole.log(eventName, properties)
    else deviceConsole.log(eventName)
    return null
  }
  const sent = analytics.track(eventName, properties)
  sent.catch(() => {}) // most callers don't wait, and a lost event is no failure of theirs
  return sent
}

/**
 * Records an event although analytics are opted out in demo mode. Without a line the event stays in the queue:
 * whoever waits here, to leave demo mode for one, goes on after a while.
 */
export async function demoLog(eventName: string, properties?: EventProperties | null): Promise<void> {
  let stopWaiting = () => {}
  const timeUp = new Promise<void>(resolve => {
    const timer = setTimeout(resolve, LONGEST_DEMO_SEND)
    stopWaiting = () => clearTimeout(timer)
  })
  analytics.setOptOut(false)
  try {
    await Promise.race([log(eventName, properties), timeUp])
  } catch (error) {
    DemoLogger.trackError(error, { hint: 'Error logging demo event' })
  } finally {
    stopWaiting()
    analytics.setOptOut(true)
  }
}

/** Records the tap on a push notification, of the kinds that somebody follows. */
export function logPushNotification(identifier: string, properties?: EventProperties): void {
  if (!LOGGED_PUSH_NOTIFICATIONS.includes(identifier)) return
  log(logEvents.clickOnPushNotification, { ...properties, identifier })
}
