import { IANAZone, Settings } from 'luxon'

import { appState } from '@/platform/appState'

/** A new `Intl` format knows where the phone is now, also after a flight. */
const findZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone

let zone = findZone()

/**
 * After a flight, the phone's engine goes on with the clock of the place in which the app was opened. So luxon is given the
 * new zone by its name. It counts where the code names no zone, or "default"; "local" and "system" stay behind.
 */
export function updateTimeZone(): void {
  const present = findZone()
  if (present === zone) return
  zone = present
  Settings.resetCaches()
  Settings.defaultZone = IANAZone.isValidZone(present) ? present : 'system'
}

/** At each return to the app. The zone may also change while it is open, so a clock action calls `updateTimeZone` itself. */
export function followTimeZone(): void {
  appState.onChange(state => {
    if (state === 'active') updateTimeZone()
  })
}
