/*
 * Form parts for an overtime request: one for its day and length, one for its description. Both
 * write each edit straight into the model they are given and, as observers, show what it then
 * holds, so there is no second copy of the values to keep in step. Sending the request is left to
 * others.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { OvertimeRequestModel } from '@/data/stores/attendance'
import { Form } from '@/orlim/organisms/formKit/Form'

import { NoteCard } from '@/orlim/molecules/NoteCard'
import { minutesToDecimalHours } from './hours'

interface FieldProps {
  overtimeRequest: OvertimeRequestModel
}

/** The day and how long it was. */
export const RequestDate = observer(function RequestDate({ overtimeRequest }: FieldProps) {
  const { t } = useTranslation()
  const { isNew, committedAttributes } = overtimeRequest
  // A model is built from the committed attributes so that its minutes are derived just as those
  // of the edited one are. With 5 / 3 hours stored, 100 minutes typed again give back 5 / 3 and
  // not '1.67'. A new request has nothing to return to.
  const stored = isNew ? undefined : new OvertimeRequestModel(committedAttributes)
  // The same length in other words would have to be approved anew.
  const handleChange = (minutes: number) =>
    overtimeRequest.set({
      hours_amount: minutes === stored?.minutes ? stored.hoursAmount : minutesToDecimalHours(minutes),
    })
  return (
    <Form>
      <Form.DatePicker
        label={t('screens.clock_in.overtime_request.date')}
        value={overtimeRequest.dateString}
        onChange={date => overtimeRequest.set({ date })}
      />
      <Form.DurationInput
        label={t('screens.clock_in.overtime_request.amount_hours')}
        hoursDescription={t('screens.clock_in.overtime_request.hours_abbreviation')}
        minutesDescription={t('screens.clock_in.overtime_request.minutes_abbreviation')}
        placeholder="0"
        minutes={overtimeRequest.minutes}
        onChangeText={minutes => handleChange(Number(minutes))}
      />
    </Form>
  )
})

export const RequestDescription = observer(function RequestDescription({ overtimeRequest }: FieldProps) {
  const { t } = useTranslation()
  const label = t('screens.clock_in.overtime_request.description')
  return (
    <NoteCard
      label={label}
      placeholder={label}
      value={overtimeRequest.description}
      onChangeText={description => overtimeRequest.set({ description })}
    />
  )
})
