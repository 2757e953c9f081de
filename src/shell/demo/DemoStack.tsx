import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import type { DemoScreens } from './demoScreens'
import { EndDemo } from './EndDemo'
import { StartDemo } from './StartDemo'

const Stack = createNativeStackNavigator<DemoScreens>()

/** Where the links lead that start and end a demo. */
export default function DemoStack() {
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.demoStart} component={StartDemo} />
      <Stack.Screen name={ROUTES.demoEnd} component={EndDemo} />
    </Stack.Navigator>
  )
}
