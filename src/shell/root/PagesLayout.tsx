import { Stack } from 'expo-router'

import { useControlAndroidBackHandler } from '@/core/hooks'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

/** The screens of signed-in people that have an address of their own, and lie over the tabs. */
export function PagesLayout() {
  useControlAndroidBackHandler({ enabled: true }) // or the screens below would answer, which are still there
  return <Stack screenOptions={headerlessScreenOptions} />
}
