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
import { createOnce, requireSuccess } from '@/data/http'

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

/** Somebody's own bookings that hold the slots which they wanted, if these and the changed one hold no others. */
async function findBooked({ workSpaceId, date, slots }: Wish, changedId?: number) {
  const [own, day] = await Promise.all([
    fetchBookings(),
    fetchQuery(GetWorkSpaceSlotsDocument, { workSpaceId, date }),
  ])
  const held = (day.spaceControl?.workSpaceSlots ?? []).map(({ slotNumber, bookingIds }) => ({
    isWanted: slots.includes(slotNumber),
    ids: own.flatMap(({ id }) => (bookingIds.includes(id) ? id : [])),
  }))
  const ids = [...new Set(held.flatMap(slot => (slot.isWanted ? slot.ids : [])))]
  const isBooked = held.every(slot =>
    slot.isWanted ? slot.ids.length > 0 : !slot.ids.some(id => id === changedId || ids.includes(id)),
  )
  return isBooked && ids.length > 0 ? ids : undefined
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

/** Non-adjacent slots become several bookings. Each of these brings the ids of all. */
async function sendNew(variables: BulkCreateSpacecontrolBookingMutationVariables) {
  const data = await mutate(BulkCreateSpacecontrolBookingDocument, variables)
  const payload = data?.spaceControlMutations?.bulkCreateSpacecontrolBooking
  requireSuccess(payload, payload?.bookings)
  return (payload?.bookings ?? []).map(({ id }) => id)
}

async function sendUpdate(variables: BulkUpdateSpaceControlBookingMutationVariables) {
  const data = await mutate(BulkUpdateSpaceControlBookingDocument, variables)
  const payload = data?.spaceControlMutations?.bulkUpdateSpacecontrolBooking
  requireSuccess(payload, payload?.bookings)
  return (payload?.bookings ?? []).map(({ id }) => id)
}

async function sendCancellation(ids: number[]) {
  const data = await mutate(BulkCancelSpacecontrolBookingDocument, { ids })
  requireSuccess(data?.spaceControlMutations?.bulkCancelSpacecontrolBooking)
}

/** The draft stands for what is booked with it, whatever day and slots are chosen by the next press. */
export const bulkCreate = (draft: object, variables: BulkCreateSpacecontrolBookingMutationVariables) =>
  change(() =>
    createOnce(draft, variables, {
      create: () => sendNew(variables),
      find: () => findBooked(variables),
      change: async ([id, ...others]) => {
        if (id === undefined) return sendNew(variables)
        if (others.length > 0) await sendCancellation(others)
        return sendUpdate({ ...variables, ids: [id] })
      },
    }),
  )

export const bulkUpdate = (variables: BulkUpdateSpaceControlBookingMutationVariables) => {
  const [id] = variables.ids
  const update = () => sendUpdate(variables)
  const find = () => findBooked(variables, id)
  return change(() =>
    createOnce(`change of booking ${id}`, variables, { create: update, find, change: update }),
  )
}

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
      await sendCancellation([id])
    } catch (failure) {
      if (await isBooked(id)) throw failure
    }
  })
