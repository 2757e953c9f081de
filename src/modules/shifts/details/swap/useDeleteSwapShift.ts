import { useMutationInTime } from '@/data/graphql'
import { DeleteSwapShiftDocument } from '@/data/graphql/generated/operations/DeleteSwapShift'

/** Takes a request for a swap back. The payload says what came of it; a failed call rejects. */
export function useDeleteSwapShift() {
  const [send, { loading }] = useMutationInTime(DeleteSwapShiftDocument)
  const deleteSwapShift = async (id: number) => {
    const { data } = await send({ id })
    return data?.shiftManagementMutations?.deleteShiftmanagementSwapShift ?? undefined
  }
  return { deleteSwapShift, loading }
}
