/*
 * Connects listeners to Android's back button through React Native's `BackHandler`.
 */
import { BackHandler } from 'react-native'

import type { HardwareBack } from './types'

export const hardwareBack = {
  addListener: listener => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      const answer = listener()
      if (answer === 'leave') BackHandler.exitApp()
      // Only `false` passes the press on to listeners added earlier.
      return answer !== false
    })
    return () => subscription.remove()
  },
  isKeptByModals: true,
  leaveApp: () => BackHandler.exitApp(),
} satisfies HardwareBack
