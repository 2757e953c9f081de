import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { getBaseScreenParams } from '@/modules/time_tracking'
import { preloadBodies } from '@/modules/widgets'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { widgetModules } from '../widgetModules'
import { Home } from './Home'

preloadBodies(widgetModules) // this file itself comes while the app still starts

const Stack = createNativeStackNavigator<Screens>()

/** The home tab. Its first screen knows today's place in the timesheet: the clock-in widget leads there. */
const HomeNavigator = () => (
  <Stack.Navigator screenOptions={headerlessScreenOptions}>
    <Stack.Screen name={ROUTES.home} component={Home} initialParams={getBaseScreenParams()} />
  </Stack.Navigator>
)

export default HomeNavigator
