import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import {
  SwapShiftsDocument,
  type SwapShiftsQueryVariables,
} from '@/data/graphql/generated/operations/SwapShifts'
import { SwapShiftModel } from '@/data/stores/planning'

/** Swaps by their ids, as they were last known and then as they are: others decide about them meanwhile. */
export function useSwapShiftsDatatable(variables: SwapShiftsQueryVariables) {
  const { data, ...state } = useAnswer(SwapShiftsDocument, { variables, fetchPolicy: 'cache-and-network' })
  const nodes = data?.shiftManagement?.swapShiftsConnection.nodes
  const swapShifts = useMemo(() => (nodes ?? []).map(node => new SwapShiftModel(node)), [nodes])
  return { swapShifts, ...state }
}
