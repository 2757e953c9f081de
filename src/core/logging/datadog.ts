/*
 * Starts remote monitoring and reports each newly shown screen to it, both only when a client
 * token and an application id are configured.
 */
import { env } from '@/core/config'
import { navigationRef } from '@/core/navigation'
import { monitoring } from '@/platform/monitoring'

import { deviceConsole } from './deviceConsole'

export function isDatadogEnabled(): boolean {
  const { datadogClientToken, datadogRUMApplicationId } = env()
  return Boolean(datadogClientToken && datadogRUMApplicationId)
}

export async function initializeDatadog(): Promise<void> {
  const { datadogClientToken, datadogRUMApplicationId, environment } = env()
  if (!datadogClientToken || !datadogRUMApplicationId) return
  try {
    await monitoring.start({
      clientToken: datadogClientToken,
      applicationId: datadogRUMApplicationId,
      environment,
    })
  } catch (error) {
    // `logger` would not do here: it goes by the configuration, not by whether the start
    // succeeded, and would write to the service that isn't running.
    deviceConsole.error(`Remote monitoring did not start: ${error}`)
  }
}

/** Follows the screens of the inner navigation. To be called for each container, once it is ready. */
export function trackDatadogScreens(): void {
  if (!isDatadogEnabled()) return
  let shownKey: string | undefined
  const showCurrentScreen = () => {
    const route = navigationRef.getCurrentRoute()
    // A state event also comes when only parameters change; the key is the same then. A screen
    // pushed twice has two keys and is reported twice.
    if (!route || route.key === shownKey) return
    shownKey = route.key
    monitoring.showScreen(route.key, route.name)
  }
  // The listener hears of later changes only, so the screen already open is reported here.
  showCurrentScreen()
  navigationRef.addListener('state', showCurrentScreen)
}
