/*
 * Shows a year with an arrow to either side of it in time, and reports the neighbouring year
 * through onChangeYear. It keeps no state: the year changes on screen only when the parent passes
 * a new one.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

interface YearPickerProps {
  year: number
  onChangeYear: (year: number) => void
  minYear?: number
  maxYear?: number
}

/** Steps from year to year. The arrows show as long as one of them leads somewhere. */
export const YearPicker = memo(function YearPicker({
  year,
  onChangeYear,
  minYear,
  maxYear,
}: YearPickerProps) {
  // Both limits are inclusive, and a missing one leaves that direction open. With year 2024,
  // minYear 2024 and maxYear 2025, 2023 fails the first test and 2025 passes the second: both
  // arrows show, the left one disabled. With both limits at 2024 neither shows.
  const hasEarlier = minYear === undefined || year - 1 >= minYear
  const hasLater = maxYear === undefined || year + 1 <= maxYear
  return (
    <View style={styles.row}>
      <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold" numberOfLines={1}>
        {year}
      </TextComponent>
      {(hasEarlier || hasLater) && (
        <View style={styles.arrows}>
          <Button
            variant="transparent"
            size="300"
            icon="chevron-left"
            accessibilityLabel={String(year - 1)}
            enabled={hasEarlier}
            onPress={() => onChangeYear(year - 1)}
          />
          <Button
            variant="transparent"
            size="300"
            icon="chevron-right"
            accessibilityLabel={String(year + 1)}
            enabled={hasLater}
            onPress={() => onChangeYear(year + 1)}
          />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: spacing.md },
  arrows: { flexDirection: 'row', gap: spacing.sm },
})
