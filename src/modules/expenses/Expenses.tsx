import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { ExpensablesProvider } from './records/ExpensablesProvider'
import {
  ExpensablePreviewScreen,
  ExpensableAddGroupFormScreen,
  ExpensablesFormScreen,
  ExpensablesListScreen,
  GroupDetailScreen,
  GroupFilePreviewScreen,
  GroupFormScreen,
} from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabBar: string[] = [
  ROUTES.expensableFormScreen,
  ROUTES.expensableGroupFormScreen,
  ROUTES.expensableAddGroupFormScreen,
  ROUTES.expensableGroupFilePreviewScreen,
  ROUTES.expensableGroupDetailScreen,
  ROUTES.expensablePreviewscreen,
]

/** The tab with what somebody has spent for the company, and what came of it. */
export default function Expenses() {
  useHideBottomNavigationBar(screensWithoutTabBar)
  return (
    <ExpensablesProvider>
      <Stack.Navigator initialRouteName={ROUTES.expensablesScreen} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.expensablesScreen} component={ExpensablesListScreen} />
        <Stack.Screen name={ROUTES.expensableFormScreen} component={ExpensablesFormScreen} />
        <Stack.Screen name={ROUTES.expensablePreviewscreen} component={ExpensablePreviewScreen} />
        <Stack.Screen name={ROUTES.expensableAddGroupFormScreen} component={ExpensableAddGroupFormScreen} />
        <Stack.Screen name={ROUTES.expensableGroupFormScreen} component={GroupFormScreen} />
        <Stack.Screen name={ROUTES.expensableGroupFilePreviewScreen} component={GroupFilePreviewScreen} />
        <Stack.Screen name={ROUTES.expensableGroupDetailScreen} component={GroupDetailScreen} />
      </Stack.Navigator>
    </ExpensablesProvider>
  )
}
