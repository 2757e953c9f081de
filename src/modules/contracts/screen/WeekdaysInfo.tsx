/*
 * Draws the days of the week as a row of initials and highlights the selected ones. Names and
 * selection are matched by position, so the localized names have to begin with Monday as well.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getLocalizedWeekdays } from '@/core/dates'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'

interface WeekdaysInfoProps {
  /** Monday is 0. */
  selectedDays: readonly number[]
}

/** The week as seven squares, the selected ones filled. */
export function WeekdaysInfo({ selectedDays }: WeekdaysInfoProps) {
  // The initializer runs on mounting only, so later renders reuse the same names.
  const [names] = useState(() => getLocalizedWeekdays())
  // Filtering the names keeps them in the order of the week: [2, 0] gives Monday, then Wednesday.
  // Repeated numbers count once, and those outside 0 to 6 match nothing.
  const selectedNames = names.filter((_name, index) => selectedDays.includes(index))
  // Initials can be ambiguous, as with Tuesday and Thursday, so a screen reader gets the row as
  // one image with the full names, and the squares are hidden from it. The keys use full names for
  // the same reason.
  return (
    <View accessible role="img" aria-label={selectedNames.join(', ')} style={styles.week}>
      {names.map((name, index) => {
        const isSelected = selectedDays.includes(index)
        return (
          <View key={name} aria-hidden style={[styles.day, isSelected && styles.selected]}>
            <TextComponent fontWeight="medium" color={isSelected ? 'white' : 'grey800'}>
              {name.charAt(0)}
            </TextComponent>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: spacing['2xs'], marginTop: spacing['3xs'] },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s32,
    height: dimensions.s32,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey200,
  },
  selected: { backgroundColor: colors.viridian1200 },
})
