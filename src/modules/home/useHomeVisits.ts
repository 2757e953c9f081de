import { useFocusEffect, useNavigation } from 'expo-router/react-navigation'
import { useCallback, useEffect, useRef, useState } from 'react'

import { getWidgetsInfo, logEvent, resetWidgetsInfo } from '@/modules/widgets'
import { appState } from '@/platform/appState'

/**
 * Tells analytics when somebody comes to the home screen, and at the end of each visit what they met there. The
 * result wants to hear whenever the widgets have loaded.
 */
export function useHomeVisits(): () => void {
  const navigation = useNavigation()
  const [openedAt] = useState(() => Date.now())
  const loadingTime = useRef<number | null>(null)

  const leave = useCallback(async () => {
    const info = await getWidgetsInfo()
    logEvent('leaveHome', {
      widgets: info?.shownWidgets ?? [],
      viewed_widgets: info?.viewedWidgets ?? [],
      empty_widgets: info?.emptyWidgets ?? [],
      loading_time: loadingTime.current,
    })
    await resetWidgetsInfo()
  }, [])

  useEffect(() => navigation.addListener('blur', () => void leave()), [navigation, leave])
  useFocusEffect(
    useCallback(() => {
      logEvent('goToHome')
      return appState.onChange(state => {
        if (state === 'active') logEvent('goToHome')
        else void leave()
      })
    }, [leave]),
  )

  return useCallback(() => {
    loadingTime.current = Date.now() - openedAt
  }, [openedAt])
}
