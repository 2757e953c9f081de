import { useId, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { describeError } from '@/orlim/molecules/describeBy'
import { Row, rowValueStyle } from '@/orlim/molecules/Row'

import { FormTextInput, type FormTextInputProps } from './FormTextInput'

const mostCharacters = { ch2: 2, ch3: 3, ch4: 4 } as const

interface DurationInputProps extends Omit<FormTextInputProps, 'onChangeText' | 'value' | 'maxLength'> {
  label: string
  /** Read once: what is typed afterwards counts. */
  minutes: number
  /** Hears the whole duration in minutes, as text. */
  onChangeText?: (minutes: string) => void
  hoursDescription?: string
  minutesDescription?: string
  charactersLength?: keyof typeof mostCharacters
  min?: number
  max?: number
  hideMinute?: boolean
}

const toNumber = (text: string) => Number(text) || 0

/** Minutes beyond a full hour go over to the hours: 75 typed beside 1 hour make 2 hours and 15 minutes. */
export function carryMinutes(hours: number, typed: number, min = 0, max = 60) {
  if (typed < min) return { hours, minutes: min }
  return typed < max ? { hours, minutes: typed } : { hours: hours + 1, minutes: typed - max }
}

interface NumberFieldProps extends FormTextInputProps {
  unit: string
  digits?: number
}

function NumberField({ unit, digits = 2, ...inputProps }: NumberFieldProps) {
  const { fontScale } = useWindowDimensions()
  return (
    <>
      <View style={{ width: dimensions.s20 + digits * dimensions.s12 * fontScale }}>
        <FormTextInput
          {...inputProps}
          keyboardType="numeric"
          selectTextOnFocus // or the next digits would join those that stand there, and carry
          style={styles.number}
        />
      </View>
      {!inputProps.loading && !!unit && (
        <TextComponent fontSize="16" color="grey800" numberOfLines={1} style={styles.unit}>
          {unit}
        </TextComponent>
      )}
    </>
  )
}

export function DurationInput({
  label,
  minutes: initialMinutes,
  onChangeText,
  hoursDescription = 'h',
  minutesDescription = 'mins',
  charactersLength = 'ch2',
  min = 0,
  max = 60,
  hideMinute = false,
  autofilled = false,
  errors,
  ...inputProps
}: DurationInputProps) {
  const [duration, setDuration] = useState({
    hours: Math.floor(initialMinutes / 60),
    minutes: initialMinutes % 60,
  })
  const errorId = useId()
  const fieldProps = { ...inputProps, ...describeError(errors?.[0], errorId) }
  const change = (next: typeof duration) => {
    setDuration(next)
    onChangeText?.(String(next.hours * 60 + next.minutes))
  }

  return (
    <Row label={label} errors={errors} errorId={errorId} autofilled={autofilled}>
      <View style={[styles.fields, inputProps.loading && styles.spinners]}>
        <NumberField
          {...fieldProps}
          accessibilityLabel={`${label}, ${hoursDescription}`}
          unit={hoursDescription}
          digits={mostCharacters[charactersLength]}
          maxLength={mostCharacters[charactersLength]}
          value={String(duration.hours)}
          onChangeText={text => change({ ...duration, hours: toNumber(text) })}
        />
        {!hideMinute && (
          <NumberField
            {...fieldProps}
            accessibilityLabel={`${label}, ${minutesDescription}`}
            unit={minutesDescription}
            value={String(duration.minutes)}
            onChangeText={text => change(carryMinutes(duration.hours, toNumber(text), min, max))}
          />
        )}
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  fields: { ...rowValueStyle, paddingVertical: 0, flexDirection: 'row', alignItems: 'center' },
  spinners: { paddingRight: 0 }, // they bring their own
  number: { paddingRight: 0 },
  unit: { marginLeft: dimensions.s4 },
})
