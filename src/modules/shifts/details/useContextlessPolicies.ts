import { useAnswer } from '@/data/graphql'
import { ShiftManagementContextlessPoliciesDocument } from '@/data/graphql/generated/operations/ShiftManagementContextlessPolicies'

/** Whether the signed-in person may ask for swaps at all; not before the answer is there. */
export function useContextlessPolicies() {
  const { data, ...question } = useAnswer(ShiftManagementContextlessPoliciesDocument, { variables: {} })
  return { ...question, canEditSwapShifts: data?.shiftManagement?._policies?.swapShiftCreate?.can === true }
}
