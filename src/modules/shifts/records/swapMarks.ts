import type { Reference } from '@apollo/client'
import type { ModifierDetails } from '@apollo/client/cache'

import { graphqlClient } from '@/data/graphql'
import type { SwapEntry } from '@/data/stores/planning'

/** The two shifts of a swap: the one that is given away, and the one that is asked for. */
interface SwappedShifts {
  currentShiftId: number
  requestedShiftId: number
}

function addToShift(id: number, list: 'swapShifts' | 'swapShiftsRequests', swap: SwapEntry) {
  graphqlClient.cache.modify<Record<typeof list, Reference[]>>({
    id: `ShiftManagementShift:${id}`,
    fields: {
      [list]: (swaps: readonly Reference[], { readField, toReference }: ModifierDetails) => {
        const added = toReference({ __typename: 'ShiftManagementSwapShift', ...swap }, true)
        const isKnown = swaps.some(known => readField('id', known) === swap.id)
        return added && !isKnown ? [...swaps, added] : swaps
      },
    },
  })
}

/**
 * Marks both shifts of a new request as pending, without asking the platform again. They are changed in the cache, which
 * the table and the open sheet follow.
 */
export function markSwap(swap: SwapEntry, { currentShiftId, requestedShiftId }: SwappedShifts): void {
  addToShift(currentShiftId, 'swapShifts', swap)
  addToShift(requestedShiftId, 'swapShiftsRequests', swap)
}

/** Takes the marks of a request off both shifts, once it waits no longer: both point to that one swap. */
export function unmarkSwap({ id, status }: SwapEntry): void {
  graphqlClient.cache.modify({ id: `ShiftManagementSwapShift:${id}`, fields: { status: () => status } })
}
