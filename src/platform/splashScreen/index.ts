/*
 * Hands both calls to Expo's splash screen and swallows rejections, so no caller has to handle
 * them.
 */
import * as ExpoSplashScreen from 'expo-splash-screen'

import type { SplashScreen } from './types'

export const splashScreen = {
  keep: () => void ExpoSplashScreen.preventAutoHideAsync().catch(() => {}),
  hide: () => ExpoSplashScreen.hideAsync().catch(() => {}),
} satisfies SplashScreen
