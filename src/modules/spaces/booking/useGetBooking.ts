import { GetBookingDocument, type GetBookingQuery } from '@/data/graphql/generated/operations/GetBooking'

import { useFreshAnswer } from '../records/useFreshAnswer'

export type Booking = NonNullable<NonNullable<GetBookingQuery['spaceControl']>['booking']>

export function useGetBooking(id: number) {
  const { data, isLoading, refresh } = useFreshAnswer(GetBookingDocument, { id })
  return { loadingBooking: isLoading, booking: data?.spaceControl?.booking ?? undefined, refresh }
}
