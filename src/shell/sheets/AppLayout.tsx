import { Stack } from 'expo-router'

import { useControlAndroidBackHandler } from '@/core/hooks'

/** A page that is nothing but a sheet: the screen that opened it stays in sight behind it. */
export const sheetPageOptions = {
  headerShown: false,
  presentation: 'containedTransparentModal',
  animation: 'none',
  gestureEnabled: false, // a swipe from the edge would take the page away in the middle of a drag
  contentStyle: { backgroundColor: '#ffffff00' },
} as const

/** The sheets with an address. */
export function AppLayout() {
  // At its upper height a sheet doesn't take the back button, and the screen below would be left in its place.
  useControlAndroidBackHandler({ enabled: true })
  return <Stack screenOptions={sheetPageOptions} />
}
