/*
 * Draws a swap for the manager, person by person: an employee with their own shift in a box, then
 * what that person wrote, and the form at the end. The remaining props pass through to
 * ApprovalFlowForm, which keeps its default button labels here.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { PlannedShiftModel } from '@/data/stores/planning'
import type { EmployeeDetailModel } from '@/modules/people'
import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { EmployeeDetails } from '../components/EmployeeDetails'
import { NewShiftDetails } from '../components/NewShiftDetails'
import { ApprovalFlowForm } from './ApprovalFlowForm'
import { Box, Content, Introduction, Note, type SwapShiftViewProps } from './parts'

/** What the manager sees once the teammate has accepted. */
export const SwapShiftRequestManager = observer(function SwapShiftRequestManager({
  swapShift,
  current,
  requested,
  ...handlers
}: SwapShiftViewProps) {
  const { t } = useTranslation()
  // An empty reason counts as none: the checks below then drop the whole note, its title included.
  const { reason, teammateReason } = swapShift

  // Both notes fill a placeholder called current, but the second one gets the name of the
  // requested person, who wrote it.
  return (
    <Content>
      <Introduction current={current.fullName} requested={requested.fullName} />
      <PersonWithShift employee={current} shift={swapShift.currentShift} />
      {!!reason && (
        <Note title={t('screens.inbox.requests.swap_shift.request_reason', { current: current.fullName })}>
          {reason}
        </Note>
      )}
      <PersonWithShift employee={requested} shift={swapShift.requestedShift} />
      {!!teammateReason && (
        <Note title={t('screens.inbox.requests.swap_shift.teammate_reason', { current: requested.fullName })}>
          {teammateReason}
        </Note>
      )}
      <TextComponent color="grey800">
        {t('screens.inbox.requests.swap_shift.manager_approval_message')}
      </TextComponent>
      <ApprovalFlowForm {...handlers} swapShiftId={Number(swapShift.id)} />
    </Content>
  )
})

interface PersonWithShiftProps {
  employee: EmployeeDetailModel
  /**
   * May be undefined but can't be left out; the box then shows the employee alone.
   */
  shift: PlannedShiftModel | undefined
}

/**
 * Only the id is handed on, as EmployeeDetails looks the person up itself.
 */
const PersonWithShift = ({ employee, shift }: PersonWithShiftProps) => (
  <Box>
    <EmployeeDetails employeeId={employee.id} />
    <Separator />
    {shift && <NewShiftDetails dashed shift={shift} />}
  </Box>
)
