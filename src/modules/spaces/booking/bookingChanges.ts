import { getCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import { BulkCancelSpacecontrolBookingDocument } from '@/data/graphql/generated/operations/BulkCancelSpacecontrolBooking'
import {
  BulkCreateSpacecontrolBookingDocument,
  type BulkCreateSpacecontrolBookingMutationVariables,
} from '@/data/graphql/generated/operations/BulkCreateSpacecontrolBooking'
import {
  BulkUpdateSpaceControlBookingDocument,
  type BulkUpdateSpaceControlBookingMutationVariables,
} from '@/data/graphql/generated/operations/BulkUpdateSpaceControlBooking'
import { GetBookingDocument } from '@/data/graphql/generated/operations/GetBooking'
import { GetSpaceControlBookingsDocument } from '@/data/graphql/generated/operations/GetSpaceControlBookings'
import { GetWorkSpaceSlotsDocument } from '@/data/graphql/generated/operations/GetWorkSpaceSlots'
import { requireSuccess, sendOnce } from '@/data/http'

async function fetchBookings() {
  const accessIds = [getCurrentAccessId() ?? 0]
  const { spaceControl } = await fetchQuery(GetSpaceControlBookingsDocument, { accessIds })
  return spaceControl?.bookings ?? []
}

/** Brings the list of somebody's own bookings up to date. Where that fails, it asks for itself once it shows. */
export async function refetchBookings(): Promise<void> {
  try {
    await fetchBookings()
  } catch {
    graphqlClient.cache.modify({
      fields: {
        spaceControl: (namespace: object) =>
          Object.fromEntries(Object.entries(namespace).filter(([field]) => !field.startsWith('bookings('))),
      },
    })
  }
}

type Wish = Omit<BulkUpdateSpaceControlBookingMutationVariables, 'ids'>

/** Whether somebody has the slots that they wanted, and the changed booking no other ones. */
async function findBooked({ workSpaceId, date, slots }: Wish, changedId?: number) {
  const [own, day] = await Promise.all([
    fetchBookings(),
    fetchQuery(GetWorkSpaceSlotsDocument, { workSpaceId, date }),
  ])
  const isBooked = day.spaceControl?.workSpaceSlots.every(({ slotNumber, bookingIds }) =>
    slots.includes(slotNumber)
      ? own.some(({ id }) => bookingIds.includes(id))
      : changedId === undefined || !bookingIds.includes(changedId),
  )
  return isBooked || undefined
}

/**
 * Whether the platform has done it. The bookings are asked for after a refusal too: then somebody else has changed them.
 */
async function change(send: () => Promise<unknown>): Promise<boolean> {
  const isDone = await send().then(
    () => true,
    () => false,
  )
  await refetchBookings()
  return isDone
}

export const bulkCreate = (variables: BulkCreateSpacecontrolBookingMutationVariables) =>
  change(() =>
    sendOnce(
      `book ${JSON.stringify(variables)}`,
      async () => {
        const data = await mutate(BulkCreateSpacecontrolBookingDocument, variables)
        const payload = data?.spaceControlMutations?.bulkCreateSpacecontrolBooking
        return !!requireSuccess(payload, payload?.bookings)
      },
      () => findBooked(variables),
    ),
  )

export const bulkUpdate = (variables: BulkUpdateSpaceControlBookingMutationVariables) =>
  change(() =>
    sendOnce(
      `change booking ${JSON.stringify(variables)}`,
      async () => {
        const data = await mutate(BulkUpdateSpaceControlBookingDocument, variables)
        const payload = data?.spaceControlMutations?.bulkUpdateSpacecontrolBooking
        return !!requireSuccess(payload, payload?.bookings)
      },
      () => findBooked(variables, variables.ids[0]),
    ),
  )

/** The cache would go on answering with the booking that it knows. */
async function isBooked(id: number) {
  const question = { query: GetBookingDocument, variables: { id }, fetchPolicy: 'no-cache' } as const
  const { data } = await graphqlClient.query(question)
  return !!data?.spaceControl?.booking
}

/** What is gone already counts as given back. */
export const cancelBooking = (id: number) =>
  change(async () => {
    try {
      const data = await mutate(BulkCancelSpacecontrolBookingDocument, { ids: [id] })
      requireSuccess(data?.spaceControlMutations?.bulkCancelSpacecontrolBooking)
    } catch (failure) {
      if (await isBooked(id)) throw failure
    }
  })
