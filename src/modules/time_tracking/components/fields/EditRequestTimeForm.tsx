import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import type { EditRequestModel } from '../../records/editRequests'

interface EditRequestTimeFormProps {
  request: EditRequestModel
  isReadOnly: boolean
}

/** When the entry shall begin and end. An end before the beginning lies on the next day. */
export const EditRequestTimeForm = observer(function EditRequestTimeForm({
  request,
  isReadOnly,
}: EditRequestTimeFormProps) {
  const { t } = useTranslation()
  return (
    <Form>
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.from')}
        readonly={isReadOnly}
        value={request.get('clockIn') ?? ''}
        onChange={clockIn => request.set({ clockIn })}
      />
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.to')}
        readonly={isReadOnly}
        value={request.get('clockOut') ?? ''}
        onChange={clockOut => request.set({ clockOut })}
      />
    </Form>
  )
})
