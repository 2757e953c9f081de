import { DateTime } from 'luxon'
import { useEffect, useState } from 'react'

import { appState } from '@/platform/appState'

const getToday = () => DateTime.now().toISODate()

/** The phone's date. It doesn't change before somebody's eyes, but whoever comes back to the app finds the new one. */
export function useDay(): string {
  const [day, setDay] = useState(getToday)
  useEffect(() => appState.onChange(state => state === 'active' && setDay(getToday())), [])
  return day
}
