/*
 * Loads one booking by its id. `isMissing` needs an answer that holds no booking, so it stays
 * false while there is no answer yet.
 */
import { useFreshAnswer } from '@/data/graphql'
import { GetBookingDocument, type GetBookingQuery } from '@/data/graphql/generated/operations/GetBooking'

export type Booking = NonNullable<NonNullable<GetBookingQuery['spaceControl']>['booking']>

export function useGetBooking(id: number) {
  const { data, hasFailed, retry } = useFreshAnswer(GetBookingDocument, { id })
  const booking = data?.spaceControl?.booking ?? undefined
  return { booking, isMissing: !!data && !booking, hasFailed, refresh: retry }
}
