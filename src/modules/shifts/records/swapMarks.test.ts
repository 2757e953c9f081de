/*
 * Follows a swap request through marking, marking again and unmarking, and counts after each step
 * the pending requests that both shifts show, in the store's rows and in the Apollo cache. A
 * second request then covers a table that lacks the teammate's row.
 */
import { graphqlClient } from '@/data/graphql'
import { ShiftsShiftFragmentDoc } from '@/data/graphql/generated/fragments/ShiftsShift'
import { plannedShift } from '@/data/stores/testing/plannedShift'

import { markSwap, unmarkSwap } from './swapMarks'
import { ShiftsRowModel, type ShiftsRowNode } from './ShiftsRowModel'
import { swappingShiftsStore } from './swappingShiftsStore'

const MINE = 11
const THEIRS = 12
const swap = { id: 90, status: 'pending' }
const shifts = { currentShiftId: MINE, requestedShiftId: THEIRS }
const inCache = { fragment: ShiftsShiftFragmentDoc, fragmentName: 'ShiftsShift' }

const rowOf = (shiftId: number) => {
  const shift = plannedShift('2031-05-05T04:00:00Z', '2031-05-05T12:00:00Z', {
    id: shiftId,
    employeeId: shiftId,
  })
  // The shift must be in the cache beforehand: cache.modify changes existing entries only and
  // would pass over an absent one.
  graphqlClient.writeFragment({ ...inCache, data: shift })
  const node = { id: shiftId, shifts: [shift], leaves: [], planningVersions: [], restDays: [] }
  // The cast allows a node with just the lists that the models read without a guard; access,
  // location and permissions may be absent.
  return ShiftsRowModel.buildFromGraphQL(node as unknown as ShiftsRowNode)
}

/** How many requests each of the two shifts shows: in the table, and in a week that comes back from the cache. */
function countMarks() {
  const rows = swappingShiftsStore().store?.dataShiftsRows ?? []
  const read = (id: number) => graphqlClient.readFragment({ ...inCache, id: `ShiftManagementShift:${id}` })
  const isPending = ({ status }: { status: string | null }) => status === 'pending'
  // The optional steps give undefined for a row or shift that isn't there, which keeps "not
  // loaded" apart from 0, "loaded without a mark".
  return {
    table: [
      rows[0]?.findShiftById(MINE)?.pendingSwapShifts.length,
      rows[1]?.findShiftById(THEIRS)?.pendingSwapShiftsRequests.length,
    ],
    cache: [
      read(MINE)?.swapShifts.filter(isPending).length,
      read(THEIRS)?.swapShiftsRequests.filter(isPending).length,
    ],
  }
}

test('a request marks both shifts once, in the table and in the cache, until it is over', () => {
  const [mine, theirs] = [rowOf(MINE), rowOf(THEIRS)]
  const store = swappingShiftsStore()
  store.setStore({ dataShiftsRows: [mine, theirs] })
  store.setShiftRow(mine)
  store.setCurrentShift(mine.findShiftById(MINE) ?? null)

  markSwap(swap, shifts)
  expect(countMarks()).toEqual({ table: [1, 1], cache: [1, 1] })
  markSwap(swap, shifts) // found again, after its answer was lost
  expect(countMarks()).toEqual({ table: [1, 1], cache: [1, 1] })
  unmarkSwap({ ...swap, status: 'cancelled' }, shifts)
  expect(countMarks()).toEqual({ table: [0, 0], cache: [0, 0] })

  store.setStore({ dataShiftsRows: [mine] }) // the teammate is on a page that isn't loaded
  // A new id, since 90 is still known to the shifts, only no longer pending. 91 is added beside
  // it, and the filter by status counts just that one.
  markSwap({ ...swap, id: 91 }, shifts)
  expect(countMarks()).toEqual({ table: [1, undefined], cache: [1, 1] })
})
