/*
 * Registers the screens for booking spaces: which parameters their routes take, and which
 * component draws them. The components are imported through functions handed to `lateComponent`,
 * while the types come in as type imports, which leave nothing behind at run time. A new route
 * with parameters needs an entry in both the interface and the table.
 */
import { lateComponent } from '@/core/hooks'
import { ROUTES, type ScreenTable } from '@/core/navigation'

import type { Booking } from './booking/useGetBooking'
import { BookingView } from './records/bookingView'
import type { FreeSpace } from './spacesList/useGetWorkSpaceWithBookings'

/**
 * Declaration merging adds these routes to the interface that navigation owns, so the types there
 * know them.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    /** Without a view, no bookings show. */
    [ROUTES.myBookings]: { bookingView?: BookingView } | undefined
    /** Without a date, today. */
    [ROUTES.bookSpace]: { workSpace: FreeSpace; date?: string }
    [ROUTES.bookingDetails]: { bookingId: number }
    /**
     * A booking may lack its space, so the caller has to check for that before it opens this
     * screen.
     */
    [ROUTES.editBooking]: { booking: Booking; workspace: NonNullable<Booking['workSpace']> }
  }
}

export const screens: ScreenTable = {
  [ROUTES.myBookings]: {
    component: lateComponent(() => import('./myBookings/Spaces')),
    // Opened without parameters, the screen thus starts on the upcoming bookings.
    getInitialParams: () => ({ bookingView: BookingView.Upcoming }),
  },
  [ROUTES.spacesList]: {
    component: lateComponent(() => import('./spacesList/SpacesList')),
    hidesTabBar: true,
  },
  [ROUTES.spacesFilters]: {
    component: lateComponent(() => import('./filters/SpacesFilters')),
    hidesTabBar: true,
  },
  [ROUTES.spacesFiltersTypeForm]: {
    component: lateComponent(() => import('./filters/SpacesTypeForm')),
    hidesTabBar: true,
  },
  [ROUTES.spacesFiltersLocationForm]: {
    component: lateComponent(() => import('./filters/SpacesLocationForm')),
    hidesTabBar: true,
  },
  [ROUTES.bookSpace]: {
    component: lateComponent(() => import('./booking/BookSpace')),
    hidesTabBar: true,
  },
  [ROUTES.bookingDetails]: {
    component: lateComponent(() => import('./booking/BookingDetails')),
    hidesTabBar: true,
  },
  [ROUTES.editBooking]: {
    component: lateComponent(() => import('./booking/EditBooking')),
    hidesTabBar: true,
  },
}
