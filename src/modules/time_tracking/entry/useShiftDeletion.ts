/*
 * Builds the action with which the form's header deletes an entry or asks a manager to do so.
 * Whoever needs approval gets a sheet that sends a request, others a sheet that deletes a shift,
 * and a break goes without a question. Deleting directly removes the entry on the platform first,
 * then from the list, and only then tidies up what hangs on it.
 */
import { log } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useLeaveScreen } from '@/core/navigation'
import { getComplaint, hasSucceeded } from '@/data/http'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import type { ScreenAction } from '@/orlim/templates/screen/types'

import { REQUEST_TYPE } from '../records/editRequests'
import { useDeleteProjectTimeRecord } from '../records/projects'
import { useClockIn } from '../records/timesheet'
import { useShiftRequest } from './useShiftRequest'
import type { ShiftViewData } from './useShiftViewData'

/** The header's way to get rid of an entry, or to ask for that. */
export function useShiftDeletion({
  shift,
  projectTimeRecord,
  isBookingLost,
  hasEditTimesheetAuthorization,
  refreshElsewhere,
}: ShiftViewData) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const showActionSheet = useActionSheet()
  const leaveScreen = useLeaveScreen()
  const { selectedPeriodShifts } = useClockIn()
  const { createEditRequestForShift } = useShiftRequest(shift)
  const { deleteProjectTimeRecord, deleteBookingOf } = useDeleteProjectTimeRecord()
  // Both ways share this one run, so isDeleting covers the request as well as the direct deletion.
  const { isBusy: isDeleting, run } = useSingleRun()

  const requestDeletion = () =>
    run(async () => {
      await createEditRequestForShift(REQUEST_TYPE.deleteShift)
      leaveScreen()
    })

  const deleteDirectly = () =>
    run(async () => {
      // A message from an earlier try would otherwise stay while the new one is under way.
      tellFailure.takeBack()
      try {
        // An answer without success has to throw, or the entry would leave the list although the
        // platform still has it. The catch then keeps the screen open and tells the failure.
        if (!hasSucceeded(await shift.destroy())) throw new Error('The entry was not deleted')
        // The entry has gone, whatever comes of the rest.
        if (shift.id) selectedPeriodShifts.remove(shift.id)
        // With allSettled a rejected step does not reach the catch, which would report a failure
        // for an entry that is already deleted. Steps that don't apply yield a plain value such as
        // false or undefined and count as settled.
        await Promise.allSettled([
          projectTimeRecord && deleteProjectTimeRecord(projectTimeRecord.id),
          isBookingLost && shift.id && deleteBookingOf(shift.id),
          refreshElsewhere(),
        ])
        leaveScreen()
      } catch (failure) {
        // There may be no complaint to quote; the log then gets the general error text.
        const complaint = getComplaint(failure)
        log(complaint ?? t('common.error'))
        tellFailure(complaint)
      }
    })

  // Returns a handler and shows nothing yet: the sheet opens when the action is pressed, and
  // onPress runs only once its first option is chosen.
  const ask = (title: string, label: string, onPress: () => void) => () =>
    showActionSheet({
      title,
      options: [{ label, isDestructive: true, onPress }, { label: t('common.cancel') }],
    })
  const askForRequest = ask(
    t('screens.clock_in.edit_request.request_delete_shift'),
    t('screens.clock_in.edit_request.send_request_delete_shift'),
    requestDeletion,
  )
  const askForDeletion = ask(
    t('screens.clock_in.shift_form.form_content.delete_shift_confirmation'),
    t('common.delete'),
    deleteDirectly,
  )

  const deleteShift = {
    value: 'delete-shift',
    label: t('screens.clock_in.shift_form.form_content.delete_shift_button'),
    icon: 'delete',
    onPress: hasEditTimesheetAuthorization ? askForRequest : askForDeletion,
  } as const satisfies ScreenAction
  const deleteBreak = {
    value: 'delete-break',
    label: t('screens.clock_in.shift_form.form_content.delete_break_button'),
    icon: 'delete',
    onPress: deleteDirectly,
  } as const satisfies ScreenAction

  // Whoever has to ask gets deleteShift for a break too, since only that action leads to the
  // request; deleteBreak would delete at once.
  return {
    isDeleting,
    deletion: hasEditTimesheetAuthorization || shift.workable ? deleteShift : deleteBreak,
  }
}
