import { createNativeStackNavigator } from 'expo-router/native-stack'

import { type InnerScreen, ROUTES, type Screens } from '@/core/navigation'
import { Onboarding } from '@/modules/tasks'
import { getBaseScreenParams, type HomeParams } from '@/modules/time_tracking'
import { TrainingDetail } from '@/modules/trainings'
import { preloadBodies } from '@/modules/widgets'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { widgetModules } from './widgetModules'
import { Home } from './Home'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.homeTab]: InnerScreen<typeof ROUTES.home | typeof ROUTES.onboarding>
    [ROUTES.home]: HomeParams | undefined
  }
}

preloadBodies(widgetModules) // this file itself comes while the app still starts

const Stack = createNativeStackNavigator<Screens>()

/** The home tab. Its first screen knows today's place in the timesheet: the clock-in widget leads there. */
const HomeNavigator = () => (
  <Stack.Navigator screenOptions={headerlessScreenOptions}>
    <Stack.Screen name={ROUTES.home} component={Home} initialParams={getBaseScreenParams()} />
    <Stack.Screen name={ROUTES.onboarding} component={Onboarding} />
    <Stack.Screen name={ROUTES.trainingDetail} component={TrainingDetail} />
  </Stack.Navigator>
)

export default HomeNavigator
