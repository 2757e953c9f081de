import { useQuery } from '@apollo/client/react'

import { ShiftManagementContextlessPoliciesDocument } from '@/data/graphql/generated/operations/ShiftManagementContextlessPolicies'

/** Whether the signed-in person may ask for swaps at all; not before the answer is there. */
export function useContextlessPolicies() {
  const { data, loading } = useQuery(ShiftManagementContextlessPoliciesDocument)
  return { loading, canEditSwapShifts: data?.shiftManagement?._policies?.swapShiftCreate?.can === true }
}
