/*
 * Asks for hours by a start date, an end date, a time to start and an amount per day. Time and
 * amount are written through askIn together with the hours unit, each on its own, while the dates
 * are set by the shared date fields.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { fromCents, toCents } from '@/core/text'
import { TYPES } from '@/data/stores/timeoff'
import { Form } from '@/orlim/organisms/formKit/Form'

import { EndDate, StartDate, type UnitFormProps } from './LeaveDates'

interface HoursFormProps extends UnitFormProps {
  hideRequestInMinutes: boolean
}

export const HoursForm = observer(function HoursForm({ hideRequestInMinutes, ...props }: HoursFormProps) {
  const { t } = useTranslation()
  const { leave, errors, isReadonly } = props
  // The leave counts in hours and the input in minutes, so the amount is converted both ways: 7.5
  // hours are shown as 7.5 * 60 = 450 minutes, and 450 typed minutes go back as 450 / 60 = 7.5, by
  // way of toCents and fromCents. Whoever changes one direction must change the other.
  const { hours_amount, start_time } = leave.getAmount(TYPES.hours)
  return (
    <Form>
      <StartDate {...props} />
      <EndDate {...props} />
      <Form.TimePicker
        label={t('screens.timeoff_leave_form.form_content.starts')}
        readonly={isReadonly}
        errors={errors.start_time}
        value={start_time ?? ''}
        onChange={time => leave.askIn(TYPES.hours, { start_time: time })}
      />
      <Form.DurationInput
        label={t('screens.timeoff_leave_form.form_content.amount_per_day')}
        hoursDescription={t('screens.clock_in.overtime_request.hours_abbreviation')}
        minutesDescription={t('screens.clock_in.overtime_request.minutes_abbreviation')}
        readonly={isReadonly}
        errors={errors.hours_amount}
        placeholder="0"
        hideMinute={hideRequestInMinutes}
        minutes={Number(hours_amount) * 60}
        onChangeText={minutes =>
          leave.askIn(TYPES.hours, { hours_amount: fromCents(toCents(Number(minutes) / 60)) })
        }
      />
    </Form>
  )
})
