import { fetchQuery } from '@/data/graphql'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { SelectableSwapShiftsDocument } from '@/data/graphql/generated/operations/SelectableSwapShifts'
import { SwapShiftsDocument } from '@/data/graphql/generated/operations/SwapShifts'
import type { PlannedShiftModel, SwapEntry } from '@/data/stores/planning'

/**
 * The request that waits between two shifts. Asked when the answer to one was lost: the platform may have it all the
 * same, and another would be a second one.
 */
export async function findPendingSwap(
  current: PlannedShiftModel,
  requested: SelectableSwapShiftFragment,
): Promise<SwapEntry | undefined> {
  const day = requested.localStartAt?.slice(0, 10) ?? ''
  const { shiftManagement: offered } = await fetchQuery(SelectableSwapShiftsDocument, {
    employeeIds: [requested.employee?.id ?? 0],
    startAt: day,
    endAt: day,
  })
  const requests = offered?.shifts.find(({ id }) => id === requested.id)?.swapShiftsRequests ?? []
  const ids = requests.filter(({ status }) => status === 'pending').map(({ id }) => id)
  if (ids.length === 0) return undefined
  const { shiftManagement: waiting } = await fetchQuery(SwapShiftsDocument, { ids })
  return waiting?.swapShiftsConnection.nodes.find(({ currentShift }) => currentShift?.id === current.id)
}
