import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { readRecord, useAnswer } from '@/data/graphql'
import { ApprovalsValueObjectsApprovalCategoryEnum } from '@/data/graphql/generated/enums/ApprovalsValueObjectsApprovalCategoryEnum'
import { BottomSheetEmployeeFragmentDoc } from '@/data/graphql/generated/fragments/BottomSheetEmployee'
import { AccessApprovalsFlowsDocument } from '@/data/graphql/generated/operations/AccessApprovalsFlows'
import { EmployeeDetailByAccessDocument } from '@/data/graphql/generated/operations/EmployeeDetailByAccess'
import type { LeaveModel } from '@/data/stores/timeoff'
import { EmployeeSelector } from '@/modules/people'
import { Card } from '@/orlim/atoms/Card'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import type { SelectorValue } from '@/orlim/organisms/form/FormSelector'
import { useToast } from '@/orlim/organisms/ToastProvider'

const category = ApprovalsValueObjectsApprovalCategoryEnum.TIMEOFF

/** In which ways somebody's requests are approved. */
const useAccessApprovalFlows = (accessId: number | undefined) =>
  useAnswer(AccessApprovalsFlowsDocument, {
    variables: { accessId: accessId ?? 0, category },
    fetchPolicy: 'network-only',
    skip: !accessId,
  })

/** The form chooses among employees, while the platform knows an approver by their access. */
function useDelegate(leave: LeaveModel) {
  // Remembers both ids of the last choice, so that the employee need not be looked up again.
  const [picked, setPicked] = useState<{ employeeId: number; accessId: number }>()
  const accessId = leave.delegatedApproverId
  // The choice counts only while the leave still names the same access. If 9 was picked and the
  // leave then goes back to 5, the pick is ignored and the employee of 5 is asked for.
  const isPicked = picked !== undefined && picked.accessId === accessId
  // Skipped for a fresh pick; otherwise each choice would put the loader in place of the field.
  const { data, ...asked } = useAnswer(EmployeeDetailByAccessDocument, {
    variables: { id: accessId ?? 0 },
    skip: !accessId || isPicked,
  })
  const stored = accessId ? data?.employees?.employees[0]?.id : undefined

  const saveDelegateApprover = (employeeId: number) => {
    // The access is read from the cache, so the employee's record must have been loaded there
    // before.
    const access = readRecord(BottomSheetEmployeeFragmentDoc, 'EmployeesEmployee', employeeId)?.access
    // Nothing is changed when a chosen employee has no known access; the caller tells the error.
    // An empty value, as 0 or `NaN`, passes and clears the approver.
    if (employeeId && !access) return false
    setPicked(access ? { employeeId, accessId: access.id } : undefined)
    leave.set({
      delegated_approver: access ? { access_id: access.id } : null,
      ...(leave.has('delegated_approver_id') && { delegated_approver_id: null }), // else it would be an edit of its own
    })
    return true
  }
  return { ...asked, employeeId: isPicked ? picked.employeeId : stored, saveDelegateApprover }
}

interface DelegatedApproverFieldProps {
  leave: LeaveModel
  isReadonly: boolean
}

/** Who approves in place of the usual approver. Without a way to be approved there is nobody to replace. */
export const DelegatedApproverField = observer(function DelegatedApproverField({
  leave,
  isReadonly,
}: DelegatedApproverFieldProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  // The flows are those of the current access, not of one read from the leave.
  const flows = useAccessApprovalFlows(useCurrentAccessId())
  const { employeeId, saveDelegateApprover, ...delegate } = useDelegate(leave)
  const handleChange = (value: SelectorValue) => {
    if (!saveDelegateApprover(Number(value))) showToast(t('common.error'), 'error')
  }
  if (flows.loading || delegate.loading) return <Loader />
  // Only the first failed query is retried; if the other has failed too, its own retry shows after
  // that.
  const missing = [flows, delegate].find(({ hasFailed }) => hasFailed)
  if (missing) {
    return (
      <Card>
        <LoadFailure isPart onRetry={() => void missing.retry()} />
      </Card>
    )
  }
  // Has to follow the checks above: before an answer, or after a failure, the missing data would
  // look like having no flow and hide the field without a word.
  if (!flows.data?.approvals?.accessApprovalFlowsConnection.nodes.length) return null
  return (
    <EmployeeSelector
      fieldName="delegatedApproverId"
      label={t('screens.approvals.delegate_approver.title')}
      placeholder={t('screens.approvals.delegate_approver.empty_option')}
      disabled={isReadonly}
      value={employeeId}
      setValue={handleChange}
    />
  )
})
