/*
 * Draws the head row: a blank corner as wide as the names column, then one cell per given day with
 * its weekday abbreviation and number. Neither days nor widths are worked out here, so other rows
 * line up with it only if they are given the same numbers. The corner has a raised zIndex and a
 * white background, so that it covers day cells passing beneath it.
 */
import type { DateTime } from 'luxon'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { weekdayAbbreviation } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions, zIndexes } from '@/orlim/foundations/classicTheme'
import { StandingColumn } from '@/platform/sidewaysScroll'

import { DEFAULT_ROW_HEIGHT } from './sizes'

interface DaysOfMonthProps {
  /**
   * The ISO date serves as React key, so no date may occur twice. The caller decides isToday,
   * which switches the colours of pill and text and sets aria-current.
   */
  days: readonly { day: DateTime; isToday: boolean }[]
  namesWidth: number
  dayWidth: number
}

/** The head of the table. */
export const DaysOfMonth = memo(function DaysOfMonth({ days, namesWidth, dayWidth }: DaysOfMonthProps) {
  const { i18n } = useTranslation()
  return (
    <View style={styles.row}>
      <StandingColumn style={[styles.corner, { width: namesWidth }]} />
      {days.map(({ day, isToday }) => (
        <View key={day.toISODate()} style={[styles.day, { width: dayWidth }]}>
          <View aria-current={isToday ? 'date' : undefined} style={[styles.pill, isToday && styles.today]}>
            <TextComponent
              fontWeight="semibold"
              color={isToday ? 'grey000' : 'grey800'}
              maxFontSizeMultiplier={1.5}
            >
              {`${weekdayAbbreviation(day.weekday, i18n.locale)} ${day.day}`}
            </TextComponent>
          </View>
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: DEFAULT_ROW_HEIGHT,
    borderBottomWidth: 1,
    borderColor: colors.grey400,
    backgroundColor: colors.white,
  },
  corner: { zIndex: zIndexes.z_50, backgroundColor: colors.white },
  day: { alignItems: 'center', justifyContent: 'center' },
  pill: {
    paddingVertical: dimensions.s4,
    paddingHorizontal: dimensions.s12,
    borderRadius: borderRadius.abs999,
  },
  today: { backgroundColor: colors.grey1000 },
})
