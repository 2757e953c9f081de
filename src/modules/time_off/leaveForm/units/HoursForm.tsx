import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { toCents } from '@/core/text'
import { TYPES, type LeaveModel } from '@/data/stores/timeoff'
import { Form } from '@/orlim/organisms/formKit/Form'

import { EndDate, StartDate, type UnitFormProps } from './LeaveDates'

interface HoursFormProps extends UnitFormProps {
  hideRequestInMinutes: boolean
}

const getDefaultStart = () => DateTime.now().startOf('hour').toFormat('HH:mm')

const hoursOf = (leave: LeaveModel) => Number(leave.get('hours_amount')) || 0

/** The platform takes the hundredths; the hours are what the form shows. */
function amountOf(hours: number) {
  const hours_amount_in_cents = toCents(hours)
  return { hours_amount: hours_amount_in_cents / 100, hours_amount_in_cents }
}

/** A leave that was in days so far begins with one hour from now on. */
function completeHours(leave: LeaveModel) {
  const hours = hoursOf(leave) || 1
  if (hours !== hoursOf(leave) || leave.get('hours_amount_in_cents') !== toCents(hours))
    leave.fill(amountOf(hours))
  if (!leave.get('start_time')) leave.fill({ start_time: getDefaultStart() })
}

export const HoursForm = observer(function HoursForm({ hideRequestInMinutes, ...props }: HoursFormProps) {
  const { t } = useTranslation()
  const { leave, errors, isReadonly } = props
  useLayoutEffect(() => completeHours(leave), [leave, leave.id])
  return (
    <Form>
      <StartDate {...props} />
      <EndDate {...props} unit={TYPES.hours} />
      <Form.TimePicker
        label={t('screens.timeoff_leave_form.form_content.starts')}
        readonly={isReadonly}
        errors={errors.start_time}
        value={leave.get('start_time') || getDefaultStart()}
        onChange={start_time => leave.set({ start_time })}
      />
      <Form.DurationInput
        label={t('screens.timeoff_leave_form.form_content.amount_per_day')}
        hoursDescription={t('screens.clock_in.overtime_request.hours_abbreviation')}
        minutesDescription={t('screens.clock_in.overtime_request.minutes_abbreviation')}
        readonly={isReadonly}
        errors={errors.hours_amount}
        placeholder="0"
        hideMinute={hideRequestInMinutes}
        minutes={hoursOf(leave) * 60}
        onChangeText={minutes => leave.set(amountOf(Number(minutes) / 60))}
      />
    </Form>
  )
})
