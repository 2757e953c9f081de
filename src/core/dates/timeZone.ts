import { IANAZone, Settings } from 'luxon'

import { appState } from '@/platform/appState'

/** Asked anew, it knows where the phone is now. */
const findZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone

let zone = findZone()

/**
 * After a flight, the phone's engine goes on with the clock of the place in which the app was opened. From then on, times
 * are reckoned by the name of the zone, and so is whatever names none, or "default".
 */
export function updateTimeZone(): void {
  const present = findZone()
  if (present === zone) return
  zone = present
  Settings.resetCaches()
  Settings.defaultZone = IANAZone.isValidZone(present) ? present : 'system'
}

/** Does so whenever somebody comes back to the app. What can't be wrong asks by itself: the zone may change in front of them. */
export function followTimeZone(): void {
  appState.onChange(state => {
    if (state === 'active') updateTimeZone()
  })
}
