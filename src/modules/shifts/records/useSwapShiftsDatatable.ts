import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import {
  SwapShiftsDocument,
  type SwapShiftsQueryVariables,
} from '@/data/graphql/generated/operations/SwapShifts'
import { SwapShiftModel } from '@/data/stores/planning'

/** Swaps by their ids, as they were last known and then as they are: others decide about them meanwhile. */
export function useSwapShiftsDatatable(variables: SwapShiftsQueryVariables) {
  const { data, loading } = useQuery(SwapShiftsDocument, { variables, fetchPolicy: 'cache-and-network' })
  const nodes = data?.shiftManagement?.swapShiftsConnection.nodes
  const swapShifts = useMemo(() => (nodes ?? []).map(node => new SwapShiftModel(node)), [nodes])
  return { swapShifts, loading: loading && !data }
}
