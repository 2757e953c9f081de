/*
 * Draws the title row of the calendar: a pressable month name with a caret, and an arrow on either
 * side of time. It holds no month of its own. A press only calls back, and the row changes once
 * the caller passes another date or collapsed value.
 */
import type { DateTime } from 'luxon'
import { StyleSheet, View } from 'react-native'

import { getDatetimeLabel } from '@/core/dates'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

interface HeaderProps {
  /**
   * Any day of the month will do.
   */
  date: DateTime
  /**
   * Decides only which way the caret points: down while collapsed, up while the month is open.
   */
  collapsed: boolean
  onPressMonth?: () => void
  /**
   * Gets no date. The arrow is labelled with the month before, so the caller has to go back by
   * exactly one month to keep that promise; onPressRight likewise goes forward by one.
   */
  onPressLeft: () => void
  onPressRight: () => void
}

/** The strip's own month, always with its year, and the steps to the months beside it. */
export function Header({ date, collapsed, onPressMonth, onPressLeft, onPressRight }: HeaderProps) {
  // Luxon shortens the day where a month is too short: 31 March less one month is the last day of
  // February, so no month is skipped.
  const nameOf = (months: number) => getDatetimeLabel(date.plus({ months }), false)
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityLabel={nameOf(0)}
        hitSlop={spacing.sm}
        style={styles.month}
        onPress={onPressMonth}
      >
        <TextComponent fontSize="16" fontWeight="semibold">
          {nameOf(0)}
        </TextComponent>
        <VectorIcon icon={collapsed ? 'caret-down' : 'caret-up'} size="small" color="grey800" />
      </Touchable>
      <View style={styles.arrows}>
        <Touchable accessibilityLabel={nameOf(-1)} hitSlop={spacing.sm} onPress={onPressLeft}>
          <Icon name="chevron-left" size="md" color={baseColors.grey800} />
        </Touchable>
        <Touchable accessibilityLabel={nameOf(1)} hitSlop={spacing.sm} onPress={onPressRight}>
          <Icon name="chevron-right" size="md" color={baseColors.grey800} />
        </Touchable>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 24 },
  month: { flexDirection: 'row', alignItems: 'center', gap: spacing['3xs'] },
  arrows: { flexDirection: 'row', gap: spacing.sm },
})
