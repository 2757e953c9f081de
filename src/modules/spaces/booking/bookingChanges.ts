import type { TypedDocumentNode } from '@apollo/client'

import { inTime, sendInTime } from '@/core/hooks'
import { getCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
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

/** Brings the list of somebody's own bookings up to date. Where that fails, the list asks for itself once it shows. */
export async function refetchBookings() {
  const accessId = getCurrentAccessId()
  if (accessId === undefined) return
  try {
    await inTime(fetchQuery(GetSpaceControlBookingsDocument, { accessIds: [accessId] }))
  } catch {
    graphqlClient.cache.modify({
      fields: {
        spaceControl: (namespace: object) =>
          Object.fromEntries(Object.entries(namespace).filter(([field]) => !field.startsWith('bookings('))),
      },
    })
  }
}

/**
 * Whether the platform has done it. The bookings are asked for after a refusal and a lost answer too: then somebody
 * else has changed them, or the change was made after all.
 */
async function change<Data, Variables extends object>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  isDone: (data: Data | undefined) => boolean,
): Promise<boolean> {
  const answer = await sendInTime(signal =>
    graphqlClient.mutate<Data>({ mutation, variables, context: { fetchOptions: { signal } } }),
  ).catch(() => undefined)
  await refetchBookings()
  return isDone(answer?.data)
}

export const bulkCreate = (variables: BulkCreateSpacecontrolBookingMutationVariables) =>
  change(BulkCreateSpacecontrolBookingDocument, variables, data => {
    const payload = data?.spaceControlMutations?.bulkCreateSpacecontrolBooking
    return hasSucceeded(payload, payload?.bookings)
  })

export const bulkUpdate = (variables: BulkUpdateSpaceControlBookingMutationVariables) =>
  change(BulkUpdateSpaceControlBookingDocument, variables, data => {
    const payload = data?.spaceControlMutations?.bulkUpdateSpacecontrolBooking
    return hasSucceeded(payload, payload?.bookings)
  })

export const bulkCancel = (variables: BulkCancelSpacecontrolBookingMutationVariables) =>
  change(BulkCancelSpacecontrolBookingDocument, variables, data =>
    hasSucceeded(data?.spaceControlMutations?.bulkCancelSpacecontrolBooking),
  )
