import { useMutation } from '@apollo/client/react'

import { sendInTime } from '@/core/hooks'
import { DeleteSwapShiftDocument } from '@/data/graphql/generated/operations/DeleteSwapShift'

/** Takes a request for a swap back. The payload says what came of it; a failed call rejects. */
export function useDeleteSwapShift() {
  const [send, { loading }] = useMutation(DeleteSwapShiftDocument)
  const deleteSwapShift = async (id: number) => {
    const { data } = await sendInTime(signal =>
      send({ variables: { id }, context: { fetchOptions: { signal } } }),
    )
    return data?.shiftManagementMutations?.deleteShiftmanagementSwapShift ?? undefined
  }
  return { deleteSwapShift, loading }
}
