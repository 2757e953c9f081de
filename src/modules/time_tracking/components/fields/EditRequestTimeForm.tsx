import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import type { EditRequestModel } from '../../records/editRequests'
import type { MarkChanged } from '../../records/timesheetRecord'

interface EditRequestTimeFormProps {
  request: EditRequestModel
  isReadOnly: boolean
  setIsShiftFieldChanged: MarkChanged
}

/** When the entry shall begin and end. An end before the beginning lies on the next day. */
export const EditRequestTimeForm = observer(function EditRequestTimeForm({
  request,
  isReadOnly,
  setIsShiftFieldChanged,
}: EditRequestTimeFormProps) {
  const { t } = useTranslation()
  const change = (times: { clockIn?: string; clockOut?: string }) => {
    request.set(times)
    setIsShiftFieldChanged(true)
  }
  return (
    <Form>
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.from')}
        readonly={isReadOnly}
        value={request.get('clockIn') ?? ''}
        onChange={clockIn => change({ clockIn })}
      />
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.to')}
        readonly={isReadOnly}
        value={request.get('clockOut') ?? ''}
        onChange={clockOut => change({ clockOut })}
      />
    </Form>
  )
})
