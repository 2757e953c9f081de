import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { TrainingDetail, TrainingsList } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the courses that somebody takes. */
const TrainingsNavigator = () => (
  <Stack.Navigator initialRouteName={ROUTES.trainingsList} screenOptions={headerlessScreenOptions}>
    <Stack.Screen name={ROUTES.trainingsList} component={TrainingsList} />
    <Stack.Screen name={ROUTES.trainingDetail} component={TrainingDetail} />
  </Stack.Navigator>
)

export default TrainingsNavigator
