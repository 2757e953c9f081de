import { observer } from 'mobx-react-lite'

import { useAsyncData } from '@/core/hooks'
import { fetchShiftEmployees } from '@/data/stores/planning'
import { useEmployee } from '@/modules/people'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { useSwapShiftsDatatable } from '../records/useSwapShiftsDatatable'
import type { ApprovalHandlers } from './ApprovalFlowForm'
import { EmployeeSkeleton, ManagerSkeleton } from './skeletons'
import { SwapShiftRequestEmployee } from './SwapShiftRequestEmployee'
import { SwapShiftRequestManager } from './SwapShiftRequestManager'
import { useSwapShiftsReasons } from './useSwapShiftsReasons'

interface SwapShiftRequestProps extends ApprovalHandlers {
  /** The swap's. */
  id: number
  /** Who asks. */
  currentAccessId: number
  /** Who is asked. */
  requestedAccessId: number
  /** Whether it is the teammate who looks at it, or the manager. */
  viewByEmployee: boolean
}

/** What an approver has to know of a swap, and the decision. Whoever shows it carries the decision out. */
export default observer(function SwapShiftRequest({
  id,
  currentAccessId,
  requestedAccessId,
  viewByEmployee,
  ...handlers
}: SwapShiftRequestProps) {
  const { swapShifts, loading, retry } = useSwapShiftsDatatable({ ids: [id] })
  const current = useEmployee({ accessId: currentAccessId })
  const requested = useEmployee({ accessId: requestedAccessId })
  const { updateSwapShiftsReasons } = useSwapShiftsReasons()
  // Shifts go by the clock of their workplaces, which only the list of employees tells.
  const { loading: isZoneUnknown } = useAsyncData(() => fetchShiftEmployees().catch(() => {}), [])

  if (loading || current.loading || requested.loading || isZoneUnknown) {
    return viewByEmployee ? <EmployeeSkeleton /> : <ManagerSkeleton />
  }
  const swapShift = swapShifts[0]
  if (!swapShift || !current.employee || !requested.employee) {
    const askAgain = () => Promise.all([retry(), current.refresh(), requested.refresh()])
    return <LoadFailure icon="time-planning" onRetry={askAgain} />
  }
  const props = { ...handlers, swapShift, current: current.employee, requested: requested.employee }
  return viewByEmployee ? (
    <SwapShiftRequestEmployee
      {...props}
      onUpdateReason={teammateReason => updateSwapShiftsReasons({ id: Number(swapShift.id), teammateReason })}
    />
  ) : (
    <SwapShiftRequestManager
      {...props}
      onUpdateReason={managerReason => updateSwapShiftsReasons({ id: Number(swapShift.id), managerReason })}
    />
  )
})
