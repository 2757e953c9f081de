import { DateTime, Settings } from 'luxon'

import { appState } from '@/platform/appState'

/**
 * Writes times by the phone's present clock also for whoever has flown with the app open: the formats that were made
 * before would go on writing them by the clock of the place that was left.
 */
export function followTimeZone(): void {
  let zone = DateTime.now().zoneName
  appState.onChange(state => {
    const present = DateTime.now().zoneName
    if (state !== 'active' || present === zone) return
    zone = present
    Settings.resetCaches()
  })
}
