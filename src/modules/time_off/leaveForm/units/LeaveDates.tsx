/*
 * Holds the start and end fields that the forms for days, half days and hours share, with the
 * props that those forms pass through. Both write straight to the leave by setStart and setEnd
 * instead of setting the attribute, so rules that tie the two days together belong in the model.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { LeaveModel } from '@/data/stores/timeoff'
import { Form } from '@/orlim/organisms/formKit/Form'

import type { LeaveFormErrors } from '../saving/leaveErrors'

export interface UnitFormProps {
  leave: LeaveModel
  errors: LeaveFormErrors
  isReadonly: boolean
}

export const StartDate = observer(function StartDate({ leave, errors, isReadonly }: UnitFormProps) {
  const { t } = useTranslation()
  return (
    <Form.DatePicker
      label={t('screens.timeoff_leave_form.form_content.start')}
      readonly={isReadonly}
      errors={errors.start_on}
      value={leave.get('start_on')}
      onChange={day => leave.setStart(day)}
    />
  )
})

export const EndDate = observer(function EndDate({ leave, errors, isReadonly }: UnitFormProps) {
  const { t } = useTranslation()
  // Once finish_on has an unsaved change, the field stays open even in a read-only form, so that a
  // day just picked can still be corrected. The placeholder follows the same flag, so a locked
  // field doesn't invite a choice.
  const isLocked = isReadonly && !leave.hasChanges('finish_on') // whoever is well again says when, also afterwards
  return (
    <Form.DatePicker
      label={t('screens.timeoff_leave_form.form_content.end')}
      readonly={isLocked}
      errors={errors.finish_on}
      placeholder={isLocked ? undefined : t('common.choose')}
      value={leave.getEnd()}
      onChange={day => leave.setEnd(day)}
    />
  )
})
