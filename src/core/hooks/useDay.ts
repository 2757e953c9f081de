import { DateTime } from 'luxon'
import { useState } from 'react'

import { getDayAndOffset } from '@/core/dates'

import { useOnReturn } from './useOnReturn'

/** Reads the clock when the screen opens, and at each return to it or to the app: nothing changes before people's eyes. */
function useClock(read: () => string): string {
  const [shown, setShown] = useState(read)
  useOnReturn(() => setShown(read()))
  return shown
}

/** The phone's date, for a screen. */
export const useDay = () => useClock(() => DateTime.now().toISODate())

/** The same with the phone's distance from UTC. */
export const useDayAndOffset = () => useClock(getDayAndOffset)
