import { CommonActions, type NavigationHelpers, type ParamListBase } from 'expo-router/react-navigation'
import type { BottomTabBarProps } from 'expo-router/js-tabs'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Animated, StyleSheet, useWindowDimensions } from 'react-native'

import { useKeyboardShown } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import {
  bottomNavigatorStore,
  bottomSheetStore,
  type TabItem,
  useCustomTabs,
  useTabBar,
} from '@/core/navigation'
import { Touchable } from '@/orlim/atoms/Touchable'
import { spacing } from '@/orlim/foundations/tokens'
import { readingFocus } from '@/platform/readingFocus'

import { goBackInTab } from './goBackInTab'
import { sendTabNameSelectedEvent } from './tabEvents'
import { getTabLabel, NavIcon, NavText, useTabBarStyle } from './tabLook'

/** With it, labels don't run into each other, as German ones would on a narrow phone. */
const ROOM_OF_LETTER = 7.5

/** The bar under the tabs. A tab's stack hides it through the style that it asks of its navigator. */
export const TabBar = observer(function TabBar({ state, navigation, descriptors }: BottomTabBarProps) {
  useTranslation() // the labels follow the language
  const store = bottomNavigatorStore()
  const barStyle = useTabBarStyle()
  const { showTopBorder } = useTabBar()
  const isCovered = useCustomTabs().visible
  const { keyboardShown } = useKeyboardShown({ behavior: 'did' })
  const { width } = useWindowDimensions()
  const isCrowded = store.bottomTabs.map(getTabLabel).join('').length * ROOM_OF_LETTER > width
  const focusedRoute = state.routes[state.index]
  const ownStyle = focusedRoute && descriptors[focusedRoute.key]?.options.tabBarStyle
  useFollowedTab(focusedRoute?.name)
  if (keyboardShown) return null

  const handlePress = (tab: TabItem) => {
    sendTabNameSelectedEvent(tab.name)
    if (store.isMoreItem(tab)) return bottomSheetStore().setIsOpened(true)
    if (tab.name !== store.currentTabName) store.setCurrentTab(tab)
    pressTab(navigation, state, tab)
  }

  return (
    <Animated.View
      testID="TabNavigator"
      accessibilityRole="tablist"
      {...readingFocus.getLayerProps(isCovered)}
      style={[barStyle, !showTopBorder && { borderTopWidth: 0 }, ownStyle]}
    >
      {store.bottomTabs.map(tab => {
        const isFocused = store.isMoreItem(tab)
          ? store.isMoreTabOption || focusedRoute?.name === tab.name
          : focusedRoute?.name === tab.name
        const label = getTabLabel(tab)
        return (
          <Touchable
            key={tab.id}
            testID={`tab-${tab.id}`}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={isFocused}
            style={styles.tab}
            onPress={() => handlePress(tab)}
          >
            <NavIcon name={tab.icon} focused={isFocused} />
            <NavText content={label} focused={isFocused} isSmall={isCrowded} />
          </Touchable>
        )
      })}
    </Animated.View>
  )
})

/** The back button and screens that navigate by themselves change the tab too, and the More sheet must know of it. */
function useFollowedTab(routeName: string | undefined) {
  useEffect(() => {
    const store = bottomNavigatorStore()
    const tab = store.tabs.find(({ name }) => name === routeName)
    if (tab && tab.name !== store.currentTabName) store.setCurrentTab(tab)
  }, [routeName])
}

/** As the navigator's own bar does it, but for how far a press on the tab in view leads back. */
function pressTab(
  navigation: NavigationHelpers<ParamListBase>,
  state: BottomTabBarProps['state'],
  tab: TabItem,
) {
  const route = state.routes.find(({ name }) => name === tab.name)
  if (!route) throw new Error(`Tab ${tab.name} not found`)
  const event = (navigation as BottomTabBarProps['navigation']).emit({
    type: 'tabPress',
    target: route.key,
    canPreventDefault: true,
  })
  if (event.defaultPrevented) return
  if (state.routes[state.index]?.key !== route.key) {
    navigation.dispatch({ ...CommonActions.navigate(tab.name), target: state.key })
  } else if (goBackInTab(tab)) event.preventDefault() // or the stack would be emptied a moment later
}

const styles = StyleSheet.create({
  // Equal, unless a long label needs some of what its neighbours can spare.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: '14%',
    alignItems: 'center',
    justifyContent: 'center',
    height: '100%',
    gap: spacing['3xs'] / 2,
  },
})
