import {
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  useRoute,
} from 'expo-router/react-navigation'
import { useCallback, useSyncExternalStore } from 'react'

import { env } from '@/core/config'
import { useBackPress } from '@/core/hooks'
import { CATALOGUE_SCREEN_NAME } from '@/orlim/catalogue/screenName'

import { useSheetStack } from '../sheets/SheetHost'

/**
 * Whether there is a way back. It is followed, as a link first opens its screen alone, and puts others below it a moment
 * later. The first screen of a tab shows none: it must not be drawn anew for each tab that somebody opens.
 */
function useCanGoBack(navigation: NavigationProp<ParamListBase>, isFirstLevel: boolean) {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends: (() => void)[] = []
      for (let each: typeof navigation | undefined = navigation; each; each = each.getParent())
        ends.push(each.addListener('state', onChange))
      return () => ends.forEach(end => end())
    },
    [navigation],
  )
  return useSyncExternalStore(subscribe, () => !isFirstLevel && navigation.canGoBack())
}

/** Where a header's screen stands: at the root of a tab, or above another screen. */
export function useHeaderPlace() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const route = useRoute()
  const isFirstOfStack = navigation.getState()?.routes[0]?.key === route.key
  const isFirstLevel =
    isFirstOfStack &&
    route.name !== CATALOGUE_SCREEN_NAME &&
    navigation.getParent()?.getState()?.type === 'tab'
  const canGoBack = useCanGoBack(navigation, isFirstLevel) || env().catalogueEnabled
  return { navigation, routeName: route.name, isFirstLevel, canGoBack }
}

/** The device's back button leaves a stacked screen. Whatever else may want the press is left to others. */
export function useHardwareBack({ navigation, isFirstLevel, canGoBack }: ReturnType<typeof useHeaderPlace>) {
  const sheets = useSheetStack() // asked at a press: a header isn't drawn anew for each sheet
  useBackPress(!isFirstLevel && canGoBack, () => {
    if (sheets.isAnyOpen() || !navigation.isFocused()) return false // what lies under something else must not answer for it
    navigation.goBack()
  })
}
