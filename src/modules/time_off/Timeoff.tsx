import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { LeaveForm, TimeoffList } from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabBar: string[] = [ROUTES.timeoffLeaveFormScreen]

/** The tab with somebody's own time off. */
export default function Timeoff() {
  useHideBottomNavigationBar(screensWithoutTabBar)
  return (
    <Stack.Navigator initialRouteName={ROUTES.timeoffListScreen} screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.timeoffListScreen} component={TimeoffList} />
      <Stack.Screen name={ROUTES.timeoffLeaveFormScreen} component={LeaveForm} />
    </Stack.Navigator>
  )
}
