import { useMutationInTime } from '@/data/graphql'
import {
  CreateSwapShiftDocument,
  type CreateSwapShiftMutationVariables,
} from '@/data/graphql/generated/operations/CreateSwapShift'

/** Asks a teammate to swap. Nothing comes back when the platform has refused; a failed call rejects. */
export function useCreateSwapShift() {
  const [send, { loading }] = useMutationInTime(CreateSwapShiftDocument)
  const createSwapShift = async (variables: CreateSwapShiftMutationVariables) => {
    const { data } = await send(variables)
    return data?.shiftManagementMutations?.createShiftmanagementSwapShift?.swapShift ?? undefined
  }
  return { createSwapShift, loading }
}
