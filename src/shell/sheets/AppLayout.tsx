import { Stack } from 'expo-router'
import type { PropsWithChildren } from 'react'

import { useControlAndroidBackHandler } from '@/core/hooks'

/** A page that is nothing but a sheet: the screen that opened it stays in sight behind it. */
export const sheetPageOptions = {
  headerShown: false,
  presentation: 'containedTransparentModal',
  animation: 'none',
  gestureEnabled: false, // a swipe from the edge would take the page away in the middle of a drag
  contentStyle: { backgroundColor: '#ffffff00' },
} as const

/** Takes the back button until its sheet is there, or the press would close what lies below. */
function SheetPage({ children }: PropsWithChildren) {
  useControlAndroidBackHandler({ enabled: true })
  return children
}

/** The sheets with an address. */
export const AppLayout = () => (
  <Stack
    screenOptions={sheetPageOptions}
    screenLayout={({ children }) => <SheetPage>{children}</SheetPage>}
  />
)
