/*
 * Edits the start and end of an entry directly on the shift, without a copy of its own. A new
 * start also goes to startDay, which settles the day the entry counts for, and the checkbox lets
 * people choose that day themselves. The end has a row of its own, since a running entry shows a
 * mark in place of a picker.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { ShiftModel } from '@/data/stores/attendance'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Form } from '@/orlim/organisms/formKit/Form'

import { Dot } from '../components/rows'
import { StartsNextDay } from '../components/fields/StartsNextDay'
import type { StartDay } from '../records/startDay'

export interface TimeFormProps {
  shift: ShiftModel
  isReadOnly: boolean
  isLatestOpen: boolean
  exceedsThreshold: boolean
  startDay: StartDay
  showStartsNextDayCheckbox: boolean
}

type ClockOutRowProps = Omit<TimeFormProps, 'startDay' | 'showStartsNextDayCheckbox'>

const ClockOutRow = observer(function ClockOutRow({
  shift,
  isReadOnly,
  isLatestOpen,
  exceedsThreshold,
}: ClockOutRowProps) {
  const { t } = useTranslation()
  const label = t('screens.clock_in.shift_form.form_content.to')
  // A running entry has no end to edit. Once it exceeds the threshold, the picker appears, so that
  // an end can be given.
  if (isLatestOpen && !exceedsThreshold) {
    return (
      <Form.Row label={label}>
        <View style={styles.now}>
          <Dot blinking color={shift.workable ? 'green500' : 'yellow500'} />
          <TextComponent fontSize="16">{t('common.now')}</TextComponent>
        </View>
      </Form.Row>
    )
  }
  // Without an end, the picker shows the start: 09:00 and an empty end display 09:00. That is
  // display only, as the shift gets an end when a time is picked.
  return (
    <Form.TimePicker
      label={label}
      readonly={isReadOnly}
      value={shift.get('clock_out') || shift.get('clock_in') || ''}
      onChange={time => shift.setEnd(time)}
    />
  )
})

/** When the entry began and ended. */
export const TimeForm = observer(function TimeForm({
  startDay,
  showStartsNextDayCheckbox,
  ...clockOutProps
}: TimeFormProps) {
  const { t } = useTranslation()
  const { shift, isReadOnly } = clockOutProps

  const handleChangeClockIn = (time: string) => {
    // Both attributes are sent, and have to agree. If people put the old time back, its seconds come back, too.
    const { clock_in, clock_in_with_seconds } = shift.committedAttributes
    // With 09:00 and 09:00:27 stored, picking 09:30 sets 09:30:00, and going back to 09:00
    // restores 09:00:27. An entry stored without seconds gets only clock_in.
    shift.set({
      clock_in: time,
      ...(clock_in_with_seconds && {
        clock_in_with_seconds: time === clock_in ? clock_in_with_seconds : `${time}:00`,
      }),
    })
    // The entry's day can depend on its start, so each new time is passed on, also when the old
    // one is put back.
    startDay.follow(time)
  }

  return (
    <Form>
      <Form.TimePicker
        label={t('screens.clock_in.shift_form.form_content.from')}
        readonly={isReadOnly}
        value={shift.get('clock_in') ?? ''}
        onChange={handleChangeClockIn}
      />
      <ClockOutRow {...clockOutProps} />
      {showStartsNextDayCheckbox && (
        <StartsNextDay isChecked={shift.isOvernight} isReadOnly={isReadOnly} onChange={startDay.choose} />
      )}
    </Form>
  )
})

const styles = StyleSheet.create({
  now: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8, paddingRight: dimensions.s16 },
})
