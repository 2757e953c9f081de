import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback } from 'react'
import { StatusBar, type StatusBarStyle } from 'react-native'

import { demoState } from '@/core/config'

/** The status bar's style while the screen is in view. The banner of demo mode needs its own and keeps it. */
export function useNavigationStatusBar({ barStyle }: { barStyle: StatusBarStyle }): void {
  useFocusEffect(
    useCallback(() => {
      if (!demoState.enabled) StatusBar.setBarStyle(barStyle)
    }, [barStyle]),
  )
}
