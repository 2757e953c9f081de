/*
 * Asks for half days by a start, an end and the part of the day. The part is not chosen here:
 * pressing its row tells the owner of setSelectingHalfDays to open the selection, and the choice
 * comes back through the leave, which this component observes.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { TYPES } from '@/data/stores/timeoff'
import { Form } from '@/orlim/organisms/formKit/Form'

import { EndDate, StartDate, type UnitFormProps } from './LeaveDates'
import { halfDayLabel } from './HalfDayTypePicker'

interface HalfDayFormProps extends UnitFormProps {
  setSelectingHalfDays: (isSelecting: boolean) => void
}

export const HalfDayForm = observer(function HalfDayForm({
  setSelectingHalfDays,
  ...props
}: HalfDayFormProps) {
  const { t } = useTranslation()
  const { leave, errors, isReadonly } = props
  // While no half is chosen the row gets no content, rather than a label looked up for a missing
  // value.
  const { half_day } = leave.getAmount(TYPES.halfDay)
  return (
    <Form>
      <StartDate {...props} />
      <EndDate {...props} />
      <Form.Link
        label={t('screens.timeoff_leave_form.form_content.half_day_part')}
        readonly={isReadonly}
        errors={errors.half_day}
        content={half_day ? halfDayLabel(half_day) : undefined}
        onPress={() => setSelectingHalfDays(true)}
      />
    </Form>
  )
})
