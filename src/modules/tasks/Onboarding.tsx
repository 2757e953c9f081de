import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar, useOnReturn } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { Survey } from '@/modules/surveys'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { OpenFirstTaskProvider, refreshOnboarding } from './records'
import { OnboardingListWithProvider, TaskDetailWithFormProvider, TaskFile } from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabs: string[] = [ROUTES.taskDetailScreen, ROUTES.taskFile, ROUTES.surveyScreen]

/** What somebody who joins has to do: a tab for whoever is being welcomed, and a screen of the home tab for the others. */
export default function Onboarding() {
  useHideBottomNavigationBar(screensWithoutTabs)
  useOnReturn(refreshOnboarding) // colleagues and the company's process go on meanwhile

  return (
    <OpenFirstTaskProvider>
      <Stack.Navigator initialRouteName={ROUTES.onboardingTasks} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.onboardingTasks} component={OnboardingListWithProvider} />
        <Stack.Screen name={ROUTES.taskDetailScreen} component={TaskDetailWithFormProvider} />
        <Stack.Screen name={ROUTES.taskFile} component={TaskFile} />
        <Stack.Screen name={ROUTES.surveyScreen} component={Survey} />
      </Stack.Navigator>
    </OpenFirstTaskProvider>
  )
}
