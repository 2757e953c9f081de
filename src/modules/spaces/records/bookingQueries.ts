import { useAnswer } from '@/data/graphql'
import { GetBookingContextlessPermissionsDocument } from '@/data/graphql/generated/operations/GetBookingContextlessPermissions'
import {
  GetSpaceControlBookingsDocument,
  type GetSpaceControlBookingsQuery,
} from '@/data/graphql/generated/operations/GetSpaceControlBookings'
import { GetWorkSpacesDocument } from '@/data/graphql/generated/operations/GetWorkSpaces'

export type ListedBooking = NonNullable<GetSpaceControlBookingsQuery['spaceControl']>['bookings'][number]

interface BookingsOf {
  accessIds: number[]
  skip: boolean
}

export function useGetBookings({ accessIds, skip }: BookingsOf) {
  const { data, ...question } = useAnswer(GetSpaceControlBookingsDocument, {
    variables: { accessIds },
    skip,
  })
  return { ...question, bookings: data?.spaceControl?.bookings }
}

/** All spaces of the company, whether they are free or not. */
export function useGetWorkSpaces() {
  const { data, ...question } = useAnswer(GetWorkSpacesDocument, { variables: {} })
  return { ...question, workSpaces: data?.spaceControl?.workSpaces ?? [] }
}

/** What somebody may do with bookings. A right for oneself offers as much as one for everybody: the platform knows whose a booking is. */
export function useBookingRights() {
  const { data, ...question } = useAnswer(GetBookingContextlessPermissionsDocument, { variables: {} })
  const [rights] = data?.spaceControl?.bookingContextlessPermissions ?? []
  return {
    ...question,
    canBook: !!rights && !!(rights.createEditForEverybody || rights.createEditForSelf),
    canCancel: !!rights && !!(rights.cancelForEverybody || rights.cancelForSelf),
  }
}
