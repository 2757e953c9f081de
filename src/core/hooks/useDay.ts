import { DateTime } from 'luxon'
import { useState } from 'react'

import { useOnReturn } from './useOnReturn'

/** It doesn't change before somebody's eyes, but whoever comes back to the screen or to the app finds the new one. */
function useClock(read: () => string): string {
  const [shown, setShown] = useState(read)
  useOnReturn(() => setShown(read()))
  return shown
}

/** The phone's date, for a screen. */
export const useDay = () => useClock(() => DateTime.now().toISODate())

/** Its distance from UTC as well, by which the same moment reads as another time after a flight. */
export const useDayAndOffset = () => useClock(() => DateTime.now().toFormat('yyyy-MM-dd ZZ'))
