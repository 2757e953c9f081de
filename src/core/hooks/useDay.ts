import { DateTime } from 'luxon'
import { useState } from 'react'

import { useReturnToApp } from './useReturnToApp'

const getToday = () => DateTime.now().toISODate()

/** The phone's date. It doesn't change before somebody's eyes, but whoever comes back to the app finds the new one. */
export function useDay(): string {
  const [day, setDay] = useState(getToday)
  useReturnToApp(() => setDay(getToday()))
  return day
}
