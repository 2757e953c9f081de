/*
 * Edits the two times of an edit request. The request itself holds them: the pickers read from it
 * and write back to it, and the observer draws the form again. A changed beginning is also passed
 * to startDay, which decides by isNightWork whether the checkbox for the next day is there.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import type { EditRequestModel } from '../../records/editRequests'
import type { StartDay } from '../../records/startDay'
import { StartsNextDay } from './StartsNextDay'

interface EditRequestTimeFormProps {
  request: EditRequestModel
  startDay: StartDay
  /**
   * The parent hands this in, while a press on the checkbox goes to startDay.choose, so the parent
   * has to bring the outcome back here.
   */
  startsNextDay: boolean
  isReadOnly: boolean
}

/** When the entry shall begin and end. An end before the beginning lies on the next day. */
export const EditRequestTimeForm = observer(function EditRequestTimeForm({
  request,
  startDay,
  startsNextDay,
  isReadOnly,
}: EditRequestTimeFormProps) {
  const { t } = useTranslation()
  const handleChangeClockIn = (clockIn: string) => {
    request.set({ clockIn })
    // The request is set first, then startDay learns of the new beginning. A changed end doesn't
    // concern it.
    startDay.follow(clockIn)
  }
  return (
    <Form>
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.from')}
        readonly={isReadOnly}
        value={request.get('clockIn') ?? ''}
        onChange={handleChangeClockIn}
      />
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.to')}
        readonly={isReadOnly}
        value={request.get('clockOut') ?? ''}
        onChange={clockOut => request.set({ clockOut })}
      />
      {startDay.isNightWork && (
        <StartsNextDay isChecked={startsNextDay} isReadOnly={isReadOnly} onChange={startDay.choose} />
      )}
    </Form>
  )
})
