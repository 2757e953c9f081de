import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar, useOnReturn } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { OpenFirstTaskProvider, refreshTaskLists } from './records'
import { TaskDetailWithFormProvider, TaskFile, TaskListWithProvider } from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabs: string[] = [ROUTES.taskDetailScreen, ROUTES.taskFile]

/** The tab with what somebody has to do. */
export default function Tasks() {
  useHideBottomNavigationBar(screensWithoutTabs)
  // A tab stays mounted, and colleagues finish tasks too. Who comes back from a task finds the list as it was left.
  useOnReturn(refreshTaskLists)

  return (
    <OpenFirstTaskProvider>
      <Stack.Navigator initialRouteName={ROUTES.tasksListScreen} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.tasksListScreen} component={TaskListWithProvider} />
        <Stack.Screen name={ROUTES.taskDetailScreen} component={TaskDetailWithFormProvider} />
        <Stack.Screen name={ROUTES.taskFile} component={TaskFile} />
      </Stack.Navigator>
    </OpenFirstTaskProvider>
  )
}
