import type { Reference } from '@apollo/client'
import type { ModifierDetails } from '@apollo/client/cache'
import { runInAction } from 'mobx'

import { graphqlClient } from '@/data/graphql'
import type { PlannedShiftModel, SwapEntry } from '@/data/stores/planning'

import { swappingShiftsStore } from './swappingShiftsStore'

/** The two shifts of a swap: the one that is given away, and the one that is asked for. */
interface SwappedShifts {
  currentShiftId?: number
  requestedShiftId?: number
}

/** Changes a shift wherever it is on screen: in the sheet that was opened on it, and in every loaded row. */
function changeLoadedShift(id: number | undefined, change: (shift: PlannedShiftModel) => void) {
  if (id === undefined) return
  const { currentShift, shiftRow, store } = swappingShiftsStore()
  const rows = new Set([...(shiftRow ? [shiftRow] : []), ...(store?.dataShiftsRows ?? [])])
  const changed = new Set<PlannedShiftModel>()
  const changeOnce = (shift: PlannedShiftModel) => {
    if (!changed.has(shift)) change(shift)
    changed.add(shift)
  }
  if (currentShift?.id === id) changeOnce(currentShift)
  for (const row of rows) {
    const shift = row.findShiftById(id)
    if (!shift) continue
    changeOnce(shift)
    row.updateShift(shift)
  }
}

const includes = (swaps: readonly SwapEntry[], { id }: SwapEntry) => swaps.some(swap => swap.id === id)

function addToCachedShift(
  id: number | undefined,
  list: 'swapShifts' | 'swapShiftsRequests',
  swap: SwapEntry,
) {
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
 * Marks both shifts of a new request as pending, without asking the platform again: in the table that is loaded, and in
 * the cache, from which a week that was seen before comes back.
 */
export function markSwap(swap: SwapEntry, { currentShiftId, requestedShiftId }: SwappedShifts): void {
  runInAction(() => {
    changeLoadedShift(currentShiftId, shift => {
      if (!includes(shift.swapShifts, swap)) shift.addPendingSwapShift(swap)
    })
    changeLoadedShift(requestedShiftId, shift => {
      if (!includes(shift.swapShiftsRequests, swap)) shift.addPendingSwapShiftRequest(swap)
    })
  })
  addToCachedShift(currentShiftId, 'swapShifts', swap)
  addToCachedShift(requestedShiftId, 'swapShiftsRequests', swap)
}

/** Takes the marks of a request off both shifts, once it waits no longer. In the cache both point to that one swap. */
export function unmarkSwap(
  { id, status }: SwapEntry,
  { currentShiftId, requestedShiftId }: SwappedShifts,
): void {
  runInAction(() => {
    changeLoadedShift(currentShiftId, shift => shift.removePendingSwapShift(id))
    changeLoadedShift(requestedShiftId, shift => shift.removePendingSwapShiftRequest(id))
  })
  graphqlClient.cache.modify({ id: `ShiftManagementSwapShift:${id}`, fields: { status: () => status } })
}
