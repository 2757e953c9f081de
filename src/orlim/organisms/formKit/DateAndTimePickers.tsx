import { DateTime } from 'luxon'
import { StyleSheet, View } from 'react-native'

import { check24Hours, formatDateWithLocale, generateTimeText, readTimeOfDay } from '@/core/dates'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { Row, type RowProps } from '@/orlim/molecules/Row'
import { pickDateTime } from '@/orlim/organisms/pickDateTime'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

interface PickerRowProps extends Pick<RowProps, 'label' | 'readonly' | 'errors'> {
  onChange: (value: string) => void
}

interface DatePickerProps extends PickerRowProps {
  /** "yyyy-MM-dd", as `onChange` reports it. */
  value?: string | null
  placeholder?: string
  maximumDate?: string
  autofilled?: boolean
  /** For a date that may be taken back. */
  onClear?: () => void
}

/** What an ISO text says; nothing when there is none, or when it says nothing. */
function read(text: string | null | undefined) {
  const dateTime = DateTime.fromISO(text ?? '')
  return dateTime.isValid ? dateTime : undefined
}

export function DatePicker({
  label,
  readonly = false,
  errors,
  value,
  onChange,
  placeholder,
  maximumDate,
  autofilled = false,
  onClear,
}: DatePickerProps) {
  const date = read(value)
  const handlePress = async () => {
    const chosen = await pickDateTime({
      title: label ?? '',
      mode: 'date',
      value: (date ?? DateTime.now()).toJSDate(),
      maximumDate: read(maximumDate)?.toJSDate(),
    })
    if (chosen) onChange(DateTime.fromJSDate(chosen).toISODate() ?? '')
  }
  const handleClear = () => {
    onClear?.()
    secondTapStore().shield() // what opens the calendar comes under the finger
  }
  return (
    <View style={styles.line}>
      <View style={styles.row}>
        <Row
          label={label}
          readonly={readonly}
          errors={errors}
          color={readonly ? 'grey600' : undefined}
          autofilled={autofilled && !!date}
          value={date ? formatDateWithLocale(date, 'longDate') : placeholder}
          valueColor={date ? 'grey800' : 'grey750'}
          onPress={handlePress}
        />
      </View>
      {onClear && date && !readonly && (
        <Touchable
          accessibilityLabel={[iconLabel('delete'), label].filter(Boolean).join(', ')}
          style={styles.clear}
          onPress={handleClear}
        >
          <Icon name="cross-circle" size="md" color={colors.grey800} />
        </Touchable>
      )}
    </View>
  )
}

interface TimePickerProps extends PickerRowProps {
  /** "HH:mm", as `onChange` reports it. */
  value: string
}

/**
 * The device's picker takes a moment: one of a day on which no clock is changed, so that every time can be chosen, and
 * of this year, as the phone's scripts know the clock rules of today alone.
 */
const toMomentOfPicker = (time: DateTime) =>
  time
    .set({ year: DateTime.now().year, month: 1, day: 1 })
    .setZone('default', { keepLocalTime: true })
    .toJSDate()

export function TimePicker({ label, readonly = false, errors, value, onChange }: TimePickerProps) {
  const is24Hour = check24Hours()
  const time = readTimeOfDay(value)
  const handlePress = async () => {
    const chosen = await pickDateTime({
      title: label ?? '',
      mode: 'time',
      value: toMomentOfPicker(time.isValid ? time : DateTime.now()),
      is24Hour,
    })
    if (!chosen) return
    onChange(DateTime.fromJSDate(chosen).toISOTime({ includeOffset: false, suppressSeconds: true }) ?? '')
  }
  return (
    <Row
      label={label}
      readonly={readonly}
      errors={errors}
      value={generateTimeText(value, is24Hour)}
      valueColor="grey1000"
      onPress={handlePress}
    />
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  row: { flex: 1 },
  clear: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s40,
    marginLeft: -dimensions.s8,
  },
})
