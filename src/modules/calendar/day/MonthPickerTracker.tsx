/*
 * Draws nothing and logs an event whenever it finds the month picker newly open; closing the
 * picker runs the effect too, but logs nothing.
 */
import { useEffect } from 'react'

import { logEvent } from '@/orlim/organisms/calendarStrip/calendarEvents'
import { useScreen } from '@/orlim/templates/screen/useScreen'

/** Tells analytics that somebody looks for another month. */
export function MonthPickerTracker() {
  const { monthPickerExpanded } = useScreen()
  useEffect(() => {
    if (monthPickerExpanded) logEvent('clickOnMonthSelector', { from: 'calendar' })
  }, [monthPickerExpanded])
  return null
}
