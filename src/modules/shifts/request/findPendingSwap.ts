import { fetchQuery } from '@/data/graphql'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { SelectableSwapShiftsDocument } from '@/data/graphql/generated/operations/SelectableSwapShifts'
import type { PlannedShiftModel, SwapEntry } from '@/data/stores/planning'

/**
 * The request that waits between two shifts. Asked when the answer to one was lost: the platform may have it all the
 * same, and another would be a second one.
 */
export async function findPendingSwap(
  current: PlannedShiftModel,
  requested: SelectableSwapShiftFragment,
): Promise<SwapEntry | undefined> {
  const days = [current.currentStartDate.toISODate() ?? '', requested.localStartAt?.slice(0, 10) ?? ''].sort()
  const { shiftManagement } = await fetchQuery(SelectableSwapShiftsDocument, {
    employeeIds: [current.employeeId ?? 0, requested.employee?.id ?? 0],
    startAt: days[0] ?? '',
    endAt: days[1] ?? '',
  })
  const shifts = shiftManagement?.shifts ?? []
  const requests = shifts.find(({ id }) => id === requested.id)?.swapShiftsRequests ?? []
  const isOfCurrent = ({ id }: SwapEntry) =>
    shifts.find(shift => shift.id === current.id)?.swapShifts.some(swap => swap.id === id)
  return requests.find(swap => swap.status === 'pending' && isOfCurrent(swap))
}
