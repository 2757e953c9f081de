/*
 * Decides which certificate card a leave gets, if any. It needs the feature, a sick leave type and
 * a policy fetched for the current employee; then a new leave shows the request card and an
 * existing one the status card. A failed query shows a retry in the same frame.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'

import { useCurrentEmployeeId } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import { ElectronicSickLeaveDocument } from '@/data/graphql/generated/operations/ElectronicSickLeave'
import { hasFeature } from '@/data/rights'
import type { LeaveModel } from '@/data/stores/timeoff'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { CertificateCard } from './CertificateCard'
import { EauRequest as RequestCard } from './request/EauRequest'
import { EauRequest as StatusCard } from './status/EauRequest'

interface CertificateProps {
  leave: LeaveModel
  isCreate: boolean
}

/**
 * Missing or empty text gives undefined. Text that isn't a date gives an invalid DateTime, which
 * the status card writes as "-".
 */
const toDay = (text: string | null | undefined) => (text ? DateTime.fromISO(text) : undefined)

/** The electronic certificate of a sick leave, for those whose insurer gives one. */
export const Certificate = observer(function Certificate({ leave, isCreate }: CertificateProps) {
  // May be absent. The query is then skipped, so the 0 among its variables is never sent.
  const id = useCurrentEmployeeId()
  const isOffered = hasFeature('dev_timeoff_electronic_sick_leave')
  const isSick = leave.leaveType?.isSick === true
  const isInUse = isOffered && isSick
  const { data, hasFailed, retry } = useAnswer(ElectronicSickLeaveDocument, {
    variables: { id: id ?? 0 },
    // Asked with the form: coming after the choice, the card would push what is pressed by then.
    skip: !id || !(isCreate ? isOffered : isInUse),
  })
  // Stands below the query because hooks must run on every render. For a new leave the answer may
  // thus be fetched already while the card is still hidden.
  if (!isInUse) return null
  if (hasFailed) {
    return (
      <CertificateCard>
        <LoadFailure isPart onRetry={() => void retry()} />
      </CertificateCard>
    )
  }
  // Also covers the time before the answer is there: nothing is shown until the policy clearly
  // allows it.
  if (!data?.employees?.employee?._policies?.electronicSickLeave?.can) return null
  if (isCreate) return <RequestCard leave={leave} />

  // An existing sick leave without a confirmation status shows no card.
  const confirmation = leave.get('leave_confirmation_fields')
  if (!confirmation?.status) return null
  return (
    <StatusCard
      status={confirmation.status}
      updatedAt={confirmation.updated_at}
      confirmedStartDate={toDay(confirmation.confirmed_start_date)}
      confirmedEndDate={toDay(confirmation.confirmed_end_date)}
      errorMessages={confirmation.error_messages}
    />
  )
})
