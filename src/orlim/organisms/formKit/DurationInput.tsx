import { useId } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useLatestState } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { readRate } from '@/core/money'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { describeError } from '@/orlim/molecules/describeBy'
import { Row, rowValueStyle } from '@/orlim/molecules/Row'

import { FormTextInput, type FormTextInputProps } from './FormTextInput'

const mostDigits = { ch2: 2, ch3: 3, ch4: 4 } as const

interface DurationInputProps extends Omit<FormTextInputProps, 'onChangeText' | 'value' | 'maxLength'> {
  label: string
  minutes: number
  /** Hears the whole duration in minutes, as text; "0" while what stands there is no duration. */
  onChangeText?: (minutes: string) => void
  hoursDescription?: string
  minutesDescription?: string
  /** How many digits the hours may have before their fraction. */
  charactersLength?: keyof typeof mostDigits
  hideMinute?: boolean
}

/** Both as they were typed. */
interface Duration {
  hours: string
  minutes: string
}

/** Without a field for minutes, the hours have a fraction: "1.5". */
function describe(minutes: number, hideMinute: boolean): Duration {
  if (hideMinute) return { hours: String(Math.round((minutes / 60) * 100) / 100), minutes: '' }
  const whole = Math.round(minutes)
  return { hours: String(Math.floor(whole / 60)), minutes: String(whole % 60) }
}

const hasFraction = (text: string) => /[.,\u066b]\S/.test(text) // the last mark is the Arabic one

function readAmount(text: string) {
  const amount = text.trim() ? readRate(text) : 0
  return amount === null || amount < 0 ? NaN : amount
}

const sumUp = ({ hours, minutes }: Duration) => readAmount(hours) * 60 + readAmount(minutes)

interface NumberFieldProps extends FormTextInputProps {
  unit: string
  /** How many characters there is room for, whatever is typed. */
  room: number
}

/**
 * Of one size, whatever stands in it and in whichever digits: when a field that selects its text on focus grows while
 * somebody types, Android selects all of it once more, and the next digit replaces what was typed.
 */
function NumberField({ unit, room, ...inputProps }: NumberFieldProps) {
  const { fontScale } = useWindowDimensions()
  return (
    <View style={styles.field}>
      <View style={{ width: room * dimensions.s12 * fontScale }}>
        <FormTextInput
          {...inputProps}
          keyboardType="numeric"
          selectTextOnFocus // or the next digits would join those that stand there
          style={[styles.number, { height: dimensions.s24 * fontScale }]}
        />
      </View>
      {!inputProps.loading && !!unit && (
        <TextComponent fontSize="16" color="grey800" numberOfLines={1} style={styles.unit}>
          {unit}
        </TextComponent>
      )}
    </View>
  )
}

/** Shows what was typed as long as the record has the same, to the minute: it may count in hundredths of an hour. */
export function DurationInput({
  label,
  minutes,
  onChangeText,
  hoursDescription = 'h',
  minutesDescription = 'mins',
  charactersLength = 'ch2',
  hideMinute = false,
  autofilled = false,
  errors,
  ...inputProps
}: DurationInputProps) {
  const { t } = useTranslation()
  const [typed, setTyped, readTyped] = useLatestState<Duration | undefined>(undefined)
  const isKept = typed && Math.abs((sumUp(typed) || 0) - minutes) < 1
  const duration = isKept ? typed : describe(minutes, hideMinute)
  const errorId = useId()
  const isWrong = Number.isNaN(sumUp(duration))
  const told = isWrong ? [t('screens.tasks.types.data_collection.invalid_number')] : errors
  const fieldProps = { ...inputProps, ...describeError(told?.[0], errorId) }
  const digits = mostDigits[charactersLength]
  const change = (part: Partial<Duration>) => {
    // What was typed in the other field may not be drawn yet.
    const next = { ...duration, ...(readTyped() !== typed && readTyped()), ...part }
    setTyped(next)
    onChangeText?.(String(sumUp(next) || 0))
  }
  /** With a fraction, the hours are the whole duration: minutes beside "1.5" would make it longer. */
  const changeHours = (hours: string) => {
    if (readAmount(hours) >= 10 ** digits) return
    change({ hours, ...(hasFraction(hours) && { minutes: '' }) })
  }

  return (
    <Row label={label} errors={told} errorId={errorId} autofilled={autofilled}>
      <View style={[styles.fields, inputProps.loading && styles.spinners]}>
        <NumberField
          {...fieldProps}
          accessibilityLabel={`${label}, ${hoursDescription}`}
          unit={hoursDescription}
          room={digits + '.25'.length}
          value={duration.hours}
          onChangeText={changeHours}
        />
        {!hideMinute && (
          <NumberField
            {...fieldProps}
            readonly={fieldProps.readonly || hasFraction(duration.hours)}
            accessibilityLabel={`${label}, ${minutesDescription}`}
            unit={minutesDescription}
            room={3}
            value={duration.minutes}
            onChangeText={text => change({ minutes: text })}
          />
        )}
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  // Large letters need a line for each.
  fields: {
    ...rowValueStyle,
    paddingVertical: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
  },
  field: { flexDirection: 'row', alignItems: 'center' },
  spinners: { paddingRight: 0 }, // they bring their own
  number: { paddingRight: 0 },
  unit: { marginLeft: dimensions.s4 },
})
