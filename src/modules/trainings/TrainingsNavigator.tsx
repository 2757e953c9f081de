import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useOnReturn } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { refreshTrainings } from './records/trainings'
import { TrainingDetail, TrainingsList } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the courses that somebody takes. */
export default function TrainingsNavigator() {
  useOnReturn(refreshTrainings) // a tab stays mounted while others plan sessions and mark who was there

  return (
    <Stack.Navigator initialRouteName={ROUTES.trainingsList} screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.trainingsList} component={TrainingsList} />
      <Stack.Screen name={ROUTES.trainingDetail} component={TrainingDetail} />
    </Stack.Navigator>
  )
}
