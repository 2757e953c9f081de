import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { Enps, PerformanceReview, Survey } from '@/modules/surveys'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { InboxScreen } from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabBar: string[] = [
  ROUTES.performanceReviewScreen,
  ROUTES.enpsScreen,
  ROUTES.surveyScreen,
]

/** The inbox, and the screens on which its questions are answered. */
export default function Inbox() {
  useHideBottomNavigationBar(screensWithoutTabBar)
  return (
    <Stack.Navigator initialRouteName={ROUTES.inboxList} screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.inboxList} component={InboxScreen} />
      <Stack.Screen name={ROUTES.surveyScreen} component={Survey} />
      <Stack.Screen name={ROUTES.performanceReviewScreen} component={PerformanceReview} />
      <Stack.Screen name={ROUTES.enpsScreen} component={Enps} />
    </Stack.Navigator>
  )
}
