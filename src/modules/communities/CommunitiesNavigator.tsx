import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { CommunitiesProvider } from './records/CommunitiesProvider'
import { Communities, WrappedPostShow } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the company's news. */
const CommunitiesNavigator = () => (
  <CommunitiesProvider>
    <Stack.Navigator initialRouteName={ROUTES.communities} screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.communities} component={Communities} />
      <Stack.Screen name={ROUTES.postShow} component={WrappedPostShow} />
    </Stack.Navigator>
  </CommunitiesProvider>
)

export default CommunitiesNavigator
