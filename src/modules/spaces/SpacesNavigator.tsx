import { createNativeStackNavigator } from 'expo-router/native-stack'

import { useHideBottomNavigationBar } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

import { BookingView } from './records/bookingView'
import { SpacesFilterProvider } from './records/SpacesFilterProvider'
import {
  BookingDetails,
  BookSpace,
  EditBooking,
  Spaces,
  SpacesFilters,
  SpacesList,
  SpacesLocationForm,
  SpacesTypeForm,
} from './screens'

const Stack = createNativeStackNavigator<Screens>()
const screensWithoutTabBar: string[] = [
  ROUTES.spacesList,
  ROUTES.spacesFilters,
  ROUTES.spacesFiltersTypeForm,
  ROUTES.spacesFiltersLocationForm,
  ROUTES.bookSpace,
  ROUTES.editBooking,
  ROUTES.bookingDetails,
]

/** The tab with somebody's desks, rooms and parking places, and the way to the next one. */
export default function SpacesNavigator() {
  useHideBottomNavigationBar(screensWithoutTabBar)
  return (
    <SpacesFilterProvider>
      <Stack.Navigator initialRouteName={ROUTES.myBookings} screenOptions={headerlessScreenOptions}>
        <Stack.Screen
          name={ROUTES.myBookings}
          component={Spaces}
          initialParams={{ bookingView: BookingView.Upcoming }}
        />
        <Stack.Screen name={ROUTES.spacesList} component={SpacesList} />
        <Stack.Screen name={ROUTES.spacesFilters} component={SpacesFilters} />
        <Stack.Screen name={ROUTES.spacesFiltersTypeForm} component={SpacesTypeForm} />
        <Stack.Screen name={ROUTES.spacesFiltersLocationForm} component={SpacesLocationForm} />
        <Stack.Screen name={ROUTES.bookSpace} component={BookSpace} />
        <Stack.Screen name={ROUTES.bookingDetails} component={BookingDetails} />
        <Stack.Screen name={ROUTES.editBooking} component={EditBooking} />
      </Stack.Navigator>
    </SpacesFilterProvider>
  )
}
