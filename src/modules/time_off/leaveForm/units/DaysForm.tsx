/*
 * Asks for whole days by a start and an end, with a switch for leaves that may have no end. Both
 * the end date and the switch work on finish_on, so its errors move to the switch while the end
 * date is hidden.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import { getLeaveRights } from '../getLeaveRights'
import { EndDate, StartDate, type UnitFormProps } from './LeaveDates'

export const DaysForm = observer(function DaysForm(props: UnitFormProps) {
  const { t } = useTranslation()
  const { leave, errors } = props
  const hasSwitch = leave.mayBeEndless
  // Only null means endless; undefined is an end not chosen yet and keeps the date field. Where
  // the type allows no endless leave, the field stays even for null.
  const isEndless = hasSwitch && leave.get('finish_on') === null
  return (
    <Form>
      <StartDate {...props} />
      {!isEndless && <EndDate {...props} />}
      {hasSwitch && (
        <Form.Switch
          label={t('screens.timeoff_leave_form.form_content.no_end_date')}
          errors={isEndless ? errors.finish_on : undefined}
          value={isEndless}
          disabled={!getLeaveRights(leave, leave.isNew).maySave}
          onValueChange={isOn => leave.setEndless(isOn)}
        />
      )}
    </Form>
  )
})
