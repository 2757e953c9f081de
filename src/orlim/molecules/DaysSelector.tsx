/*
 * Renders a form field whose value is one string of day names joined by commas. `useController`
 * supplies the value to draw and the way to change it, and each press passes the form's current
 * value through `toggleDay`, which holds the rule on emptying the choice. The component needs a
 * surrounding `FormProvider`, because it takes `getValues` from the context.
 */
import { StyleSheet, View } from 'react-native'
import { useController, useFormContext } from 'react-hook-form'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'

import type { FieldBinding } from './controlledFields'
import { Label } from './FieldFrame'

/**
 * These names are what is stored in the value, and also the ends of the translation keys; their
 * order is the order of the bar.
 */
const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'] as const

interface DaysSelectorProps extends FieldBinding {
  label?: string
  /**
   * Unless set, the last remaining day cannot be taken away.
   */
  canUnselectAll?: boolean
}

/** The value after a press on a day: names joined by commas, in the order of choice. */
export function toggleDay(value: string | undefined, day: string, canUnselectAll: boolean): string {
  // Splitting an empty string gives [''], not an empty list, and a first press on monday would
  // then yield ',monday'.
  const days = value ? value.split(',') : []
  if (!days.includes(day)) return [...days, day].join(',')
  // Any name in the value counts, also one that the bar does not draw: 'holiday,friday' can lose
  // friday without `canUnselectAll`. For 'friday' alone the same press returns 'friday' unchanged.
  return days.length > 1 || canUnselectAll ? days.filter(each => each !== day).join(',') : days.join(',')
}

/** The week as a bar of seven days, Sunday first in every language. */
export function DaysSelector({ label, canUnselectAll = false, ...binding }: DaysSelectorProps) {
  const { t } = useTranslation()
  const { field } = useController(binding)
  const { getValues } = useFormContext()
  // An empty value becomes [''] here, which does no harm because no weekday equals the empty
  // string.
  const selected: string[] = String(field.value ?? '').split(',')
  return (
    <View style={styles.field}>
      <Label label={label} />
      <View style={styles.bar}>
        {weekdays.map(day => {
          const isSelected = selected.includes(day)
          return (
            <Touchable
              key={day}
              accessibilityRole="checkbox"
              accessibilityLabel={t(`common.days.${day}`)}
              aria-checked={isSelected}
              hitSlop={{ top: 6, bottom: 6 }}
              style={[styles.day, isSelected && styles.selected]}
              // Not the drawn value: on a phone that lags, two presses come together, and the first would be lost.
              onPress={() => field.onChange(toggleDay(getValues(field.name), day, canUnselectAll))}
            >
              <TextComponent fontWeight="medium" color={isSelected ? 'white' : 'grey1000'}>
                {t(`common.work_days.${day}`)}
              </TextComponent>
            </Touchable>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: spacing.xs },
  bar: { flexDirection: 'row', alignSelf: 'flex-start', overflow: 'hidden', borderRadius: cornerRadius.full },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s44,
    height: dimensions.s32,
    backgroundColor: colors.grey400,
  },
  selected: { backgroundColor: colors.viridian1200 },
})
