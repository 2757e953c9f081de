import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { ClockInProvider } from './records/timesheet'
import { ClockInNavigatorScreens, screensWithoutTabBar } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The clock-in tab: the month, and from there each day and each request. */
export function ClockIn() {
  useHideBottomNavigationBar(screensWithoutTabBar)
  return (
    <ClockInProvider>
      <Stack.Navigator initialRouteName={ROUTES.clockInMonthlyView} screenOptions={headerlessScreenOptions}>
        {ClockInNavigatorScreens(Stack)}
      </Stack.Navigator>
    </ClockInProvider>
  )
}
