import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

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
  loading = false,
  errors,
  ...inputProps
}: DurationInputProps) {
  const [duration, setDuration] = useState({
    hours: Math.floor(initialMinutes / 60),
    minutes: initialMinutes % 60,
  })

  const change = (next: typeof duration) => {
    setDuration(next)
    onChangeText?.(String(next.hours * 60 + next.minutes))
  }
  const unit = (text: string) =>
    !loading &&
    !!text && (
      <TextComponent fontSize="16" color="grey600" numberOfLines={1} style={styles.unit}>
        {text}
      </TextComponent>
    )

  return (
    <View style={[styles.row, autofilled && styles.autofilled]}>
      <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1} style={styles.label}>
        {label}
      </TextComponent>
      <View style={styles.fields}>
        <View style={styles.field}>
          <FormTextInput
            {...inputProps}
            accessibilityLabel={`${label}, ${hoursDescription}`}
            keyboardType="numeric"
            errors={errors}
            loading={loading}
            maxLength={mostCharacters[charactersLength]}
            value={String(duration.hours)}
            onChangeText={text => change({ ...duration, hours: toNumber(text) })}
            style={styles.number}
          />
        </View>
        {unit(hoursDescription)}
        {!hideMinute && (
          <>
            <View style={styles.field}>
              <FormTextInput
                {...inputProps}
                accessibilityLabel={`${label}, ${minutesDescription}`}
                keyboardType="numeric"
                loading={loading}
                value={String(duration.minutes)}
                onChangeText={text => change(carryMinutes(duration.hours, toNumber(text), min, max))}
                style={styles.number}
              />
            </View>
            {unit(minutesDescription)}
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: dimensions.s16,
  },
  autofilled: { backgroundColor: colors.champagne100 },
  label: { flexShrink: 1 },
  fields: { flexShrink: 0, flexDirection: 'row', alignItems: 'center' },
  field: { width: dimensions.s40 },
  number: { paddingRight: 0 },
  unit: { marginLeft: dimensions.s4 },
})
