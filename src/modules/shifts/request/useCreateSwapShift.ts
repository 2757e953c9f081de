/*
 * Wraps the mutation that creates a swap, so that a caller gets either the created swap or a
 * rejection.
 */
import { useMutation } from '@apollo/client/react'

import {
  CreateSwapShiftDocument,
  type CreateSwapShiftMutationVariables,
} from '@/data/graphql/generated/operations/CreateSwapShift'
import { requireSuccess } from '@/data/http'

/** Asks a teammate to swap. Rejects unless the platform has made the request. */
export function useCreateSwapShift() {
  const [send, { loading }] = useMutation(CreateSwapShiftDocument)
  const createSwapShift = async (variables: CreateSwapShiftMutationVariables) => {
    const { data } = await send({ variables })
    const payload = data?.shiftManagementMutations?.createShiftmanagementSwapShift
    // The payload is checked first, then the swap inside it, which is what the caller needs.
    requireSuccess(payload)
    return requireSuccess(payload?.swapShift)
  }
  return { createSwapShift, loading }
}
