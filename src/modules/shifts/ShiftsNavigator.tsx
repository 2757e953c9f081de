import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar, useIsPortrait } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { ShiftDetailsProvider } from './details/ShiftDetailsProvider'
import {
  SelectSwappingShift,
  ShiftsTableScreen,
  SwappingShiftConfirmation,
  SwappingShiftDetails,
} from './screens'

const Stack = createNativeStackNavigator<Screens>()
const swapScreens: string[] = [
  ROUTES.selectSwappingShift,
  ROUTES.swappingShiftDetails,
  ROUTES.swappingShiftConfirmation,
]

/** The tab with the week's planned shifts, and the way from there to a swap. */
export default function ShiftsNavigator() {
  const isPortrait = useIsPortrait()
  useHideBottomNavigationBar(isPortrait ? swapScreens : [ROUTES.shiftsTableScreen, ...swapScreens])
  return (
    <ShiftDetailsProvider>
      <Stack.Navigator initialRouteName={ROUTES.shiftsTableScreen} screenOptions={headerlessScreenOptions}>
        <Stack.Screen name={ROUTES.shiftsTableScreen} component={ShiftsTableScreen} />
        <Stack.Screen name={ROUTES.selectSwappingShift} component={SelectSwappingShift} />
        <Stack.Screen name={ROUTES.swappingShiftDetails} component={SwappingShiftDetails} />
        <Stack.Screen name={ROUTES.swappingShiftConfirmation} component={SwappingShiftConfirmation} />
      </Stack.Navigator>
    </ShiftDetailsProvider>
  )
}
