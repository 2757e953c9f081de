/*
 * Groups the two screens that demo links open in a stack of their own, and adds the start screen's
 * parameters to the app-wide parameter types.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import type { DemoLink } from '@/session/demo'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { EndDemo } from './EndDemo'
import { StartDemo } from './StartDemo'

/**
 * `undefined` covers a screen opened without parameters; StartDemo then falls back to an empty
 * object.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.demoStart]: DemoLink | undefined
  }
}

const Stack = createNativeStackNavigator<Screens>()

/** Where the links lead that start and end a demo. */
export default function DemoStack() {
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.demoStart} component={StartDemo} />
      <Stack.Screen name={ROUTES.demoEnd} component={EndDemo} />
    </Stack.Navigator>
  )
}
