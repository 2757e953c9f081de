import { useMutation } from '@apollo/client/react'

import {
  UpdateSwapShiftDocument,
  type UpdateSwapShiftMutationVariables,
} from '@/data/graphql/generated/operations/UpdateSwapShift'
import { hasSucceeded, joinErrors, sendRepeatable } from '@/data/http'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

/** Keeps what an approver has written about a swap, and tells when that has failed. */
export function useSwapShiftsReasons() {
  const tellFailure = useFailureToast()
  const [send, { loading }] = useMutation(UpdateSwapShiftDocument)

  /** Nothing comes back when the call itself has failed. */
  const updateSwapShiftsReasons = async (
    variables: UpdateSwapShiftMutationVariables,
  ): Promise<boolean | undefined> => {
    try {
      const { data } = await sendRepeatable(`swap ${variables.id}`, () => send({ variables }))
      const payload = data?.shiftManagementMutations?.updateShiftmanagementSwapShift
      if (hasSucceeded(payload)) return true
      tellFailure(joinErrors(payload?.errors))
      return payload ? false : undefined
    } catch {
      tellFailure()
    }
  }
  return { updateSwapShiftsReasons, loading }
}
