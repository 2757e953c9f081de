/*
 * Draws the mark as an empty circle, a filled one with a check, or a ring around a white middle.
 * `onPress` decides whether it is a control of its own or a mere drawing.
 */
import { View, type ViewStyle } from 'react-native'

import { borderRadius, colors } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'

import { Touchable } from './Touchable'

const SIZE = 24
const circle: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  width: SIZE,
  height: SIZE,
  borderRadius: borderRadius.abs999,
}
/**
 * Checked without `checkIcon`, three circles of 24 lie on each other. Each overflows the 20 points
 * inside the border below it by 2 on every side and so covers that border. The top one leaves a
 * white middle of 24 - 2 * 4 = 16.
 */
const emptyCircle: ViewStyle = {
  ...circle,
  backgroundColor: colors.white,
  borderWidth: 2,
  borderColor: colors.grey400,
}

interface RadioButtonIconProps {
  isChecked: boolean
  /** A white check in place of the ringed dot. */
  checkIcon?: boolean
  /**
   * Without it there is no radio role and no dimming.
   */
  onPress?: () => void
  accessibilityLabel?: string
}

/** The round mark of a choice. Alone it needs a label; within a pressable row it is only drawn. */
export function RadioButtonIcon({
  isChecked,
  checkIcon = false,
  onPress,
  accessibilityLabel,
}: RadioButtonIconProps) {
  return (
    <Touchable
      fullOpacity={!onPress}
      accessibilityRole={onPress ? 'radio' : undefined}
      aria-checked={onPress ? isChecked : undefined}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[
        emptyCircle,
        isChecked
          ? { backgroundColor: colors.viridian1000, borderColor: 'transparent' }
          : { borderColor: colors.grey700 },
      ]}
    >
      {isChecked && checkIcon && <Icon name="check" size="xxs" color={colors.white} />}
      {isChecked && !checkIcon && (
        <View style={emptyCircle}>
          <View style={[circle, { borderWidth: 4, borderColor: colors.viridian1000 }]} />
        </View>
      )}
    </Touchable>
  )
}
