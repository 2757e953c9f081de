import { useMutation } from '@apollo/client/react'

import { useTranslation } from '@/core/i18n'
import {
  UpdateSwapShiftDocument,
  type UpdateSwapShiftMutationVariables,
} from '@/data/graphql/generated/operations/UpdateSwapShift'
import { hasSucceeded, joinErrors, sendRepeatable } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

/** Keeps what an approver has written about a swap, and tells when that has failed. */
export function useSwapShiftsReasons() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [send, { loading }] = useMutation(UpdateSwapShiftDocument)

  /** Nothing comes back when the call itself has failed. */
  const updateSwapShiftsReasons = async (
    variables: UpdateSwapShiftMutationVariables,
  ): Promise<boolean | undefined> => {
    try {
      const { data } = await sendRepeatable(`swap ${variables.id}`, () => send({ variables }))
      const payload = data?.shiftManagementMutations?.updateShiftmanagementSwapShift
      if (hasSucceeded(payload)) return true
      showToast(joinErrors(payload?.errors) || t('common.error'), 'error')
      return payload ? false : undefined
    } catch {
      showToast(t('common.error'), 'error')
    }
  }
  return { updateSwapShiftsReasons, loading }
}
