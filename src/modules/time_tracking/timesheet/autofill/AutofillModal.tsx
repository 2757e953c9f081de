/*
 * Asks for confirmation, has the platform fill a month's blank days and tells how that went. The
 * modal closes on success alone; after a refusal or a failed call it stays, so that people can
 * confirm again.
 */
import { useTranslation } from '@/core/i18n'
import { hasSucceeded, sendRepeatable } from '@/data/http'
import type { PeriodModel } from '@/data/stores/attendance'
import { ActionModal } from '@/orlim/organisms/ActionModal'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { useSingleRun } from '@/core/hooks'
import { useAutofillAttendanceShifts } from './useAutofillAttendanceShifts'

interface AutofillModalProps {
  period: PeriodModel | undefined
  /**
   * The caller owns the open state: the modal below is rendered as visible throughout, so it goes
   * away only when the caller stops rendering it.
   */
  setOpenModal: (isOpen: boolean) => void
}

/** Asks before a month's blank days are filled. */
export function AutofillModal({ period, setOpenModal }: AutofillModalProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const { autofillTimesheet } = useAutofillAttendanceShifts()
  const { run } = useSingleRun()

  const autofill = async ({ employee_id, start_on, end_on }: ReturnType<PeriodModel['toJS']>) => {
    // A period without an employee, a start or an end can't be asked for, and false leads to the
    // same message as a refusal.
    if (!employee_id || !start_on || !end_on) return false
    // Asked again after a lost answer, the platform finds fewer blank days, or none.
    const variables = { employeeIds: [employee_id], startOn: start_on, endOn: end_on }
    const { data } = await sendRepeatable(`blank days since ${start_on}`, () => autofillTimesheet(variables))
    // A call can get through and still be refused, so the answer is checked, too.
    return hasSucceeded(data?.attendanceMutations?.autofillAttendanceShift)
  }

  const handleConfirm = async () => {
    if (!period) return
    tellFailure.takeBack()
    try {
      if (!(await autofill(period.toJS()))) {
        return tellFailure(t('screens.clock_in.autofill.messages.error'))
      }
      showToast(t('screens.clock_in.autofill.messages.success'))
      setOpenModal(false)
      // Neither awaited nor reported: the days are filled by now, and a failed reload must not
      // look like a failed fill.
      period.fetch().catch(() => undefined) // the month shows its earlier figures until it is opened again
    } catch {
      tellFailure()
    }
  }

  return (
    <ActionModal
      visible
      close={() => setOpenModal(false)}
      title={t('screens.clock_in.autofill.modal.title')}
      description={t('screens.clock_in.autofill.modal.description')}
      cta={t('screens.clock_in.autofill.modal.confirm')}
      onPress={() => run(handleConfirm)}
    />
  )
}
