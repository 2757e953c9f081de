import { createBottomTabNavigator } from 'expo-router/build/react-navigation/bottom-tabs'
import { observer } from 'mobx-react-lite'

import { bottomNavigatorStore, type Screens } from '@/core/navigation'

import { useDeepLinking } from '../links/useDeepLinking'
import { CustomBottomNavigator } from './CustomBottomNavigator'
import { TabBar } from './TabBar'

const Tab = createBottomTabNavigator<Screens>()

/** The tabs of the signed-in app. Those that only the More sheet offers have routes as well, but no place in the bar. */
export const BottomNavigator = observer(function BottomNavigator() {
  useDeepLinking()
  const { bottomTabs, moreTabs } = bottomNavigatorStore()
  return (
    <>
      <Tab.Navigator
        screenOptions={{ headerShown: false, lazy: true }}
        tabBar={props => <TabBar {...props} />}
      >
        {[...bottomTabs, ...moreTabs].map(({ name, component }) => (
          <Tab.Screen key={name} name={name} component={component} />
        ))}
      </Tab.Navigator>
      <CustomBottomNavigator />
    </>
  )
})
