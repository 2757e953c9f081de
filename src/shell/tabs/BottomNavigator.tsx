import { createBottomTabNavigator } from 'expo-router/js-tabs'
import { useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { bottomNavigatorStore, navigationRef, type Screens } from '@/core/navigation'
import { readingFocus } from '@/platform/readingFocus'

import { openWaitingLink } from '../links/openLink'
import { TabBar } from './TabBar'

const Tab = createBottomTabNavigator<Screens>()

/** A tab in the background is still there, only not to be seen: no key may press its buttons. */
const TabLayer = ({ children }: PropsWithChildren) => (
  <View style={styles.tab} {...readingFocus.getLayerProps(!useIsFocused())}>
    {children}
  </View>
)

/** The tabs of the signed-in app. Those that only the More sheet offers have routes as well, but no place in the bar. */
export const BottomNavigator = observer(function BottomNavigator() {
  // A link that came before the tabs opens as soon as the navigation has taken them in.
  useEffect(() => navigationRef.addListener('state', openWaitingLink), [])
  const { tabs, moreItem } = bottomNavigatorStore()
  // "More" comes last, though it stands in the bar: when another tab turns up, none that is open may change its place, or
  // Android could not take it away any more.
  const all = moreItem ? [...tabs, moreItem] : tabs
  return (
    <Tab.Navigator
      screenOptions={{ headerShown: false, lazy: true }}
      screenLayout={({ children }) => <TabLayer>{children}</TabLayer>}
      tabBar={props => <TabBar {...props} />}
    >
      {all.map(({ name, component }) => (
        <Tab.Screen key={name} name={name} component={component} />
      ))}
    </Tab.Navigator>
  )
})

const styles = StyleSheet.create({ tab: { flex: 1 } })
