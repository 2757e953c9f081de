import { useMutation } from '@apollo/client/react'

import {
  CreateSwapShiftDocument,
  type CreateSwapShiftMutationVariables,
} from '@/data/graphql/generated/operations/CreateSwapShift'

/** Asks a teammate to swap. Nothing comes back when the platform has refused; a failed call rejects. */
export function useCreateSwapShift() {
  const [send, { loading }] = useMutation(CreateSwapShiftDocument)
  const createSwapShift = async (variables: CreateSwapShiftMutationVariables) => {
    const { data } = await send({ variables })
    return data?.shiftManagementMutations?.createShiftmanagementSwapShift?.swapShift ?? undefined
  }
  return { createSwapShift, loading }
}
