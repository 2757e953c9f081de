/*
 * Edits an overtime request through a draft, or deletes it. The fields change only the draft;
 * after a save its committed attributes are copied to the record that the lists hold, whereas a
 * deletion works on that record directly. Both actions share one busy state, which disables the
 * button and hides the delete action meanwhile.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveForList, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { getMessage, hasSucceeded } from '@/data/http'
import { useFollowing } from '@/data/rest'
import { OvertimeRequestModel } from '@/data/stores/attendance'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Fields } from '@/orlim/atoms/Fields'
import { StatusAction } from './requestDetails'
import { RequestDate, RequestDescription } from './requestFields'
import { useRequestSaving } from './useRequestSaving'

/** Changes a request for overtime, or takes it back. */
const RequestEdit = observer(function RequestEdit() {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const leaveForRequests = useLeaveForList(ROUTES.clockInOvertimeRequestRequestList)
  const { overtimeRequest } = useScreenParams(ROUTES.clockInOvertimeRequestRequestEdit)
  // The lists show the record itself: until the platform has agreed, they go on showing what it has.
  const [draft] = useState(() => new OvertimeRequestModel(overtimeRequest.toJS()))
  // Ties the draft to the record, which may still change while the screen is open.
  useFollowing(draft, overtimeRequest)
  const { isBusy, run, save } = useRequestSaving()

  // Sends the draft's serialised form as a patch. The record is touched only in the second step,
  // so until then the lists keep the old values.
  const handleSave = () =>
    save(
      () => draft.save(draft.serialize, { patch: true }),
      () => {
        // Takes what the draft has committed, not what stands in its fields, so the record gets
        // only what was saved.
        overtimeRequest.receive(draft.committedAttributes)
        leaveForRequests()
      },
    )

  // Destroys the record and not the draft, because the record is the one that the lists show.
  const handleDelete = () =>
    run(async () => {
      try {
        // An answer that reports no success is turned into an error, so that it ends in the same
        // log and toast as a request that throws.
        if (!hasSucceeded(await overtimeRequest.destroy())) throw new Error('Not deleted')
        showToast(t('screens.clock_in.overtime_request.success_delete'))
        leaveScreen()
      } catch (failure) {
        log(getMessage(failure) ?? 'Not deleted')
        showToast(t('screens.clock_in.overtime_request.error_delete'), 'error')
      }
    })

  const deletion = {
    value: 'delete',
    label: t('screens.clock_in.overtime_request.delete'),
    icon: 'delete',
    onPress: handleDelete,
  } as const
  // The button asks for a description besides a valid draft. The decision is read from the record
  // and shown only once the request is no longer pending, since StatusAction knows just approved
  // and rejected.
  return (
    <ScreenProvider
      title={t('screens.clock_in.overtime_request.edit')}
      actions={isBusy ? [] : [deletion]}
      ctaTitle={t('screens.clock_in.overtime_request.cta_title')}
      ctaEnabled={!isBusy && draft.isValid && !!draft.description}
      onPressCTA={handleSave}
    >
      <Screen loading={isBusy}>
        <Fields>
          <RequestDate overtimeRequest={draft} />
          <RequestDescription overtimeRequest={draft} />
          {!overtimeRequest.isPending && <StatusAction overtimeRequest={overtimeRequest} />}
        </Fields>
      </Screen>
    </ScreenProvider>
  )
})

export default RequestEdit
