/*
 * Gives the calendar a native stack of its own with a single route, so that it can be mounted as
 * one component wherever a navigator is expected.
 */
import { createNativeStackNavigator } from 'expo-router/native-stack'

import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { Calendar } from './day/Calendar'

const Stack = createNativeStackNavigator<Screens>()

/** The calendar, as a tab and over the tabs. */
const CalendarNavigator = () => (
  <Stack.Navigator screenOptions={headerlessScreenOptions}>
    <Stack.Screen name={ROUTES.calendar} component={Calendar} />
  </Stack.Navigator>
)

export default CalendarNavigator
