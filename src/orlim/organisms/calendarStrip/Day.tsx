/*
 * Draws a single calendar day as a pressable cell: the number in the middle, small coloured marks
 * below it. It keeps no state; colours, selection and the press handler come in as props, and a
 * press hands the same date back to the caller. Being memoised, it draws again only when a prop is
 * a new value, so a freshly made date or dots array counts as a change.
 */
import { DateTime } from 'luxon'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'

/**
 * Five colours give three coloured dots and then one with a plus, so a cell never holds more than
 * four marks.
 */
const MOST_DOTS = 3

interface DayProps {
  date: DateTime
  isSelected: boolean
  /**
   * Only greys the number. A day of the neighbouring month is grey in Weeks and can still be
   * pressed; what stops a press is a missing onPress.
   */
  isDisabled: boolean
  /**
   * One colour for each dot, in the order shown.
   */
  dots?: readonly string[]
  /** Without it the day can't be chosen. */
  onPress?: (date: DateTime) => void
}

/** One day of the strip: its number, and a dot for each thing that happens on it. */
export const Day = memo(function Day({ date, isSelected, isDisabled, dots = [], onPress }: DayProps) {
  return (
    <Touchable
      accessibilityLabel={date.toLocaleString(DateTime.DATE_FULL)}
      aria-selected={isSelected}
      style={[styles.cell, isSelected && styles.selected]}
      onPress={onPress && (() => onPress(date))}
    >
      <TextComponent
        fontSize="16"
        fontWeight={isSelected ? 'semibold' : 'medium'}
        color={isDisabled ? 'grey600' : isSelected ? 'white' : 'grey1000'}
        maxFontSizeMultiplier={1.5} // two larger figures would stand below each other
      >
        {date.day}
      </TextComponent>
      <View style={styles.dots}>
        {dots.slice(0, MOST_DOTS).map((color, index) => (
          <View key={index} style={[styles.dot, { backgroundColor: color }]} />
        ))}
        {dots.length > MOST_DOTS && (
          <View style={[styles.dot, styles.moreDot]}>
            <Svg width={3} height={3} viewBox="0 0 3 3">
              <Path d="M1.5 0v3M0 1.5h3" stroke={baseColors.white} strokeWidth={0.8} />
            </Svg>
          </View>
        )}
      </View>
    </Touchable>
  )
})

/**
 * The dots are placed absolutely, so the number stays centred with or without them. Four marks of
 * 5 with gaps of 2 take 26 of the cell's 40.
 */
const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: cornerRadius.lg,
    borderCurve: 'continuous',
  },
  selected: { backgroundColor: baseColors.grey1000 },
  dots: { position: 'absolute', bottom: 4, flexDirection: 'row', gap: 2 },
  dot: { width: 5, height: 5, borderRadius: cornerRadius.full },
  moreDot: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#1C242B3D' },
})
