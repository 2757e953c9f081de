import { useMutation } from '@apollo/client/react'

import { DeleteSwapShiftDocument } from '@/data/graphql/generated/operations/DeleteSwapShift'

/** Takes a request for a swap back. The payload says what came of it; a failed call rejects. */
export function useDeleteSwapShift() {
  const [send, { loading }] = useMutation(DeleteSwapShiftDocument)
  const deleteSwapShift = async (id: number) => {
    const { data } = await send({ variables: { id } })
    return data?.shiftManagementMutations?.deleteShiftmanagementSwapShift ?? undefined
  }
  return { deleteSwapShift, loading }
}
