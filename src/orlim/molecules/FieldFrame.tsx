import { type PropsWithChildren, useId } from 'react'
import { StyleSheet, Text, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { bindMarks } from '@/core/text'
import { baseColors, hackFontWeight } from '@/orlim/foundations/baseTheme'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'

import { describeBy } from './describeBy'

/** How every label is written. */
export const labelText = { ...hackFontWeight(), fontSize: 14, lineHeight: 20, color: baseColors.grey1000 }

interface LabelProps {
  label?: string
  iconName?: GlyphName
}

/** The line above a field. */
export function Label({ label, iconName }: LabelProps) {
  if (!label && !iconName) return null
  return (
    <View style={styles.label}>
      {label && <Text style={styles.labelText}>{bindMarks(label)}</Text>}
      {iconName && <Icon name={iconName} size="xs" color={baseColors.grey800} />}
    </View>
  )
}

interface FieldState {
  mandatory?: boolean
  isEmpty: boolean
  errorText?: string
}

/** What a screen reader adds to a field: that it must be filled in, or what is wrong with it. */
export function useSpokenState({ mandatory = false, isEmpty, errorText }: FieldState) {
  const { t } = useTranslation()
  const noteId = useId()
  const note =
    errorText || (mandatory && isEmpty ? t('screens.tasks.types.data_collection.mandatory_field') : undefined)
  return { note, noteId, spoken: describeBy(note, noteId) }
}

interface FieldFrameProps {
  label?: string
  labelIconName?: GlyphName
  mandatory: boolean
  errorText?: string
  spokenState: ReturnType<typeof useSpokenState>
  fullWidth?: boolean
}

/**
 * What every boxed field has around its box: label, warning on the corner, and what is wrong with the value. Boxed
 * fields are written in the device's own face, not in the theme's: hence the plain `Text` here.
 */
export function FieldFrame({
  label,
  labelIconName,
  mandatory,
  errorText,
  spokenState: { note, noteId },
  fullWidth = true,
  children,
}: PropsWithChildren<FieldFrameProps>) {
  const warningColor = !mandatory && errorText ? baseColors.radical1000 : baseColors.grey1000
  return (
    <View style={[styles.frame, fullWidth && styles.fullWidth]}>
      <Label label={label} iconName={labelIconName} />
      <View>
        {children}
        {!!note && (
          <View
            id={errorText ? undefined : noteId}
            aria-hidden
            aria-label={note}
            pointerEvents="none"
            style={styles.corner}
          >
            <Icon name="warning" size="md" color={warningColor} />
          </View>
        )}
      </View>
      {!!errorText && (
        <Text id={noteId} accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.error}>
          {bindMarks(errorText)}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { gap: spacing.xs },
  fullWidth: { width: '100%' },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing['3xs'] },
  labelText: { ...labelText, flexShrink: 1 },
  corner: {
    position: 'absolute',
    top: -12,
    right: -12,
    borderRadius: cornerRadius.full,
    backgroundColor: baseColors.white,
  },
  error: { ...hackFontWeight(), fontSize: 14, lineHeight: 20, color: baseColors.red1000 },
})

/** The box itself; the selector's looks like the text field's. */
export const boxStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: dimensions.s44, // also without a word in it
    borderWidth: 2,
    borderColor: baseColors.grey400,
    borderRadius: cornerRadius.sm,
    backgroundColor: baseColors.grey000,
  },
  focused: { borderColor: baseColors.grey600 },
  wrong: { borderColor: baseColors.radical1000 },
  autofilled: { backgroundColor: baseColors.champagne100 },
  disabled: { backgroundColor: baseColors.grey200 },
  text: {
    ...hackFontWeight(),
    flex: 1,
    minWidth: 0, // a browser's input has a width of its own
    paddingVertical: 10,
    paddingHorizontal: 12,
    fontSize: 16,
    color: baseColors.grey1000,
  },
})
