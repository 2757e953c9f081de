import { lateComponent } from '@/core/hooks'
import type { ROUTES } from '@/core/navigation'

import type { Booking } from './booking/useGetBooking'
import type { BookingView } from './records/bookingView'
import type { FreeSpace } from './spacesList/useGetWorkSpaceWithBookings'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    /** Without a view, no bookings show. */
    [ROUTES.myBookings]: { bookingView?: BookingView } | undefined
    /** Without a date, today. */
    [ROUTES.bookSpace]: { workSpace: FreeSpace; date?: string }
    [ROUTES.bookingDetails]: { bookingId: number }
    [ROUTES.editBooking]: { booking: Booking; workspace: NonNullable<Booking['workSpace']> }
  }
}

export const Spaces = lateComponent(() => import('./myBookings/Spaces'))
export const SpacesList = lateComponent(() => import('./spacesList/SpacesList'))
export const SpacesFilters = lateComponent(() => import('./filters/SpacesFilters'))
export const SpacesTypeForm = lateComponent(() => import('./filters/SpacesTypeForm'))
export const SpacesLocationForm = lateComponent(() => import('./filters/SpacesLocationForm'))
export const BookSpace = lateComponent(() => import('./booking/BookSpace'))
export const BookingDetails = lateComponent(() => import('./booking/BookingDetails'))
export const EditBooking = lateComponent(() => import('./booking/EditBooking'))
