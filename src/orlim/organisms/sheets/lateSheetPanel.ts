import { useEffect } from 'react'

import { lateComponent } from '@/core/hooks'

/** What draws a sheet comes with the first one, and not with the app. */
export const SheetPanel = lateComponent(() => import('./SheetPanel'))

const WHILE_READING = 1500

/** Fetches it while people look at a screen that has a sheet, so that the first press isn't answered late. */
export function usePreparedPanel() {
  useEffect(() => {
    const timer = setTimeout(() => void SheetPanel.preload(), WHILE_READING)
    return () => clearTimeout(timer)
  }, [])
}
