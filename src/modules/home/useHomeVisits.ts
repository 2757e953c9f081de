import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef, useState } from 'react'

import { getWidgetsInfo, logEvent, resetWidgetsInfo } from '@/modules/widgets'
import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * Tells analytics when somebody comes to the home screen, and at the end of each visit what they met there. The
 * result wants to hear whenever the widgets have loaded.
 */
export function useHomeVisits(): () => void {
  const isFocused = useIsFocused()
  const [openedAt] = useState(() => Date.now())
  const loadingTime = useRef<number | null>(null)

  const leave = useEffectEvent(async () => {
    const info = await getWidgetsInfo()
    logEvent('leaveHome', {
      widgets: info?.shownWidgets ?? [],
      viewed_widgets: info?.viewedWidgets ?? [],
      empty_widgets: info?.emptyWidgets ?? [],
      loading_time: loadingTime.current,
    })
    await resetWidgetsInfo()
  })

  useEffect(() => {
    if (isFocused) logEvent('goToHome')
    else void leave()
  }, [isFocused])

  useEffect(() => {
    if (!isFocused) return
    return appState.onChange(state => {
      if (state === 'active') logEvent('goToHome')
      else void leave()
    })
  }, [isFocused])

  return () => {
    loadingTime.current = Date.now() - openedAt
  }
}
