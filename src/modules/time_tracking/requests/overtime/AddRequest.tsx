/*
 * Collects the date and description of a new overtime request and sends it. The fields write
 * straight to a model that lives in the state of the screen, and its validity governs the button.
 * The model joins the shared collection only in the step that follows the save, so an abandoned
 * form leaves nothing behind in the lists.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { getCurrentAccessId } from '@/data/context'
import { OvertimeRequestModel } from '@/data/stores/attendance'
import { Fields } from '@/orlim/atoms/Fields'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useOvertimeRequest } from '../../records/timesheet'
import { RequestDate, RequestDescription } from './requestFields'
import { useRequestSaving } from './useRequestSaving'

/** Asks for overtime, of a day that may be given. */
const AddRequest = observer(function AddRequest() {
  const { t } = useTranslation()
  const leaveScreen = useLeaveScreen()
  // The amount and the day may be missing from the route; without an amount the request starts
  // from 0 hours.
  const { employeeId, hoursAmount = 0, date } = useScreenParams(ROUTES.clockInOvertimeRequestAddRequest)
  const { overtimeRequests } = useOvertimeRequest()
  const { isBusy, save } = useRequestSaving()
  // Built in the initialiser, so that later renders keep the same model and what was typed into
  // it. The author is the current access, set here because the built attributes are given only the
  // employee, the hours and the date.
  const [overtimeRequest] = useState(
    () =>
      new OvertimeRequestModel(
        {
          ...OvertimeRequestModel.buildNewOvertimeRequest(employeeId, hoursAmount, date),
          author_id: getCurrentAccessId(),
        },
        overtimeRequests,
      ),
  )

  const handleSave = () =>
    save(
      () => overtimeRequest.save(),
      () => {
        // Added before leaving, so that a list reading this collection has the request when it
        // comes back into view.
        overtimeRequests.add(overtimeRequest)
        leaveScreen()
      },
    )

  return (
    <ScreenProvider
      title={t('screens.clock_in.overtime_request.add')}
      ctaTitle={t('screens.clock_in.overtime_request.cta_title')}
      ctaEnabled={!isBusy && overtimeRequest.isValid}
      onPressCTA={handleSave}
    >
      <Screen loading={isBusy}>
        <Fields>
          <RequestDate overtimeRequest={overtimeRequest} />
          <RequestDescription overtimeRequest={overtimeRequest} />
        </Fields>
      </Screen>
    </ScreenProvider>
  )
})

export default AddRequest
