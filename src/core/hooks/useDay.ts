import { DateTime } from 'luxon'
import { useState } from 'react'

import { useOnReturn } from './useOnReturn'

const getToday = () => DateTime.now().toISODate()

/**
 * The phone's date, for a screen. It doesn't change before somebody's eyes, but whoever comes back to the screen or to
 * the app finds the new one.
 */
export function useDay(): string {
  const [day, setDay] = useState(getToday)
  useOnReturn(() => setDay(getToday()))
  return day
}
