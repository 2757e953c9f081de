import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { Employees } from './screens'

const Stack = createNativeStackNavigator<Screens>()

/** The tab with the company's people. A colleague's page lies over the tabs, since it opens from everywhere. */
export default function EmployeesNavigator() {
  return (
    <Stack.Navigator screenOptions={headerlessScreenOptions}>
      <Stack.Screen name={ROUTES.employees} component={Employees} />
    </Stack.Navigator>
  )
}
