import type { TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'

import { inTime } from '@/core/hooks'
import { getCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient, mutateInTime } from '@/data/graphql'
import {
  BulkCancelSpacecontrolBookingDocument,
  type BulkCancelSpacecontrolBookingMutationVariables,
} from '@/data/graphql/generated/operations/BulkCancelSpacecontrolBooking'
import {
  BulkCreateSpacecontrolBookingDocument,
  type BulkCreateSpacecontrolBookingMutationVariables,
} from '@/data/graphql/generated/operations/BulkCreateSpacecontrolBooking'
import {
  BulkUpdateSpaceControlBookingDocument,
  type BulkUpdateSpaceControlBookingMutationVariables,
} from '@/data/graphql/generated/operations/BulkUpdateSpaceControlBooking'
import { GetSpaceControlBookingsDocument } from '@/data/graphql/generated/operations/GetSpaceControlBookings'
import { hasSucceeded } from '@/data/http'

import type { ListedBooking } from '../records/bookingQueries'

type Bookings = readonly ListedBooking[]

/** The list of somebody's own bookings as it was last seen. */
const readBookings = (): Bookings | undefined =>
  graphqlClient.readQuery({
    query: GetSpaceControlBookingsDocument,
    variables: { accessIds: [getCurrentAccessId() ?? 0] },
  })?.spaceControl?.bookings

/** Brings that list up to date. Where that fails, it asks for itself once it shows. */
export async function refetchBookings(): Promise<Bookings | undefined> {
  const accessId = getCurrentAccessId()
  if (accessId === undefined) return undefined
  try {
    const answer = await inTime(fetchQuery(GetSpaceControlBookingsDocument, { accessIds: [accessId] }))
    return answer.spaceControl?.bookings
  } catch {
    graphqlClient.cache.modify({
      fields: {
        spaceControl: (namespace: object) =>
          Object.fromEntries(Object.entries(namespace).filter(([field]) => !field.startsWith('bookings('))),
      },
    })
    return undefined
  }
}

interface Proofs<Data> {
  isDone: (data: Data | undefined) => boolean
  /** Whether the bookings show it, for a change whose answer got lost. */
  isSeen: (now: Bookings, before: Bookings) => boolean
}

/**
 * Whether the platform has done it. The bookings are asked for after a refusal and a lost answer too: then somebody
 * else has changed them, or the change was made after all.
 */
async function change<Data, Variables extends object>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  { isDone, isSeen }: Proofs<Data>,
): Promise<boolean> {
  const before = readBookings()
  let isLost = false
  const answer = await mutateInTime(mutation, variables).catch((error: unknown) => {
    isLost = !CombinedGraphQLErrors.is(error)
    return undefined
  })
  const now = await refetchBookings()
  return isLost ? !!now && !!before && isSeen(now, before) : isDone(answer?.data)
}

export const bulkCreate = (variables: BulkCreateSpacecontrolBookingMutationVariables) =>
  change(BulkCreateSpacecontrolBookingDocument, variables, {
    isDone: data => {
      const payload = data?.spaceControlMutations?.bulkCreateSpacecontrolBooking
      return hasSucceeded(payload, payload?.bookings)
    },
    isSeen: (now, before) =>
      now.some(
        ({ id, date, workSpace }) =>
          date === variables.date &&
          workSpace?.id === variables.workSpaceId &&
          !before.some(known => known.id === id),
      ),
  })

export const bulkUpdate = (variables: BulkUpdateSpaceControlBookingMutationVariables) =>
  change(BulkUpdateSpaceControlBookingDocument, variables, {
    isDone: data => {
      const payload = data?.spaceControlMutations?.bulkUpdateSpacecontrolBooking
      return hasSucceeded(payload, payload?.bookings)
    },
    isSeen: (now, before) =>
      now.some(({ id, date, startsAt, endsAt }) => {
        const old = before.find(known => known.id === id)
        const hasMoved = date !== old?.date || startsAt !== old?.startsAt || endsAt !== old?.endsAt
        return variables.ids.includes(id) && date === variables.date && hasMoved
      }),
  })

export const bulkCancel = (variables: BulkCancelSpacecontrolBookingMutationVariables) =>
  change(BulkCancelSpacecontrolBookingDocument, variables, {
    isDone: data => hasSucceeded(data?.spaceControlMutations?.bulkCancelSpacecontrolBooking),
    isSeen: now => !now.some(({ id }) => variables.ids.includes(id)),
  })
