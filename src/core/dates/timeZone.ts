import { IANAZone, Settings } from 'luxon'

import { appState } from '@/platform/appState'

/** Asked anew, it knows where the phone is now. */
const findZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone

let zone = findZone()

/**
 * After a flight, the phone's engine goes on with the clock of the place in which the app was opened. So times are reckoned
 * by the zone's name from then on, wherever the code names none, or "default"; "local" and "system" stay behind.
 */
export function updateTimeZone(): void {
  const present = findZone()
  if (present === zone) return
  zone = present
  Settings.resetCaches()
  Settings.defaultZone = IANAZone.isValidZone(present) ? present : 'system'
}

/** At each return to the app. The zone may also change before somebody's eyes: what must not be wrong asks by itself. */
export function followTimeZone(): void {
  appState.onChange(state => {
    if (state === 'active') updateTimeZone()
  })
}
