/*
 * Shows a booking's day as a heading in the user's locale and, below it, the booked hours in a
 * tinted box.
 */
import { StyleSheet, View } from 'react-native'

import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

interface BookingTimeInfoProps {
  /**
   * The day as text, such as 2026-05-21; it is parsed here and formatted only for display.
   */
  date: string
  /**
   * The hours appear only if both ends are known. With 08:00 as start and null as end, the whole
   * box is left out and the card shows the day alone.
   */
  start: string | null
  end: string | null
}

/** When somebody has the space. */
export function BookingTimeInfo({ date, start, end }: BookingTimeInfoProps) {
  const { t } = useTranslation()
  return (
    <Card style={styles.card}>
      <TextComponent fontSize="12" fontWeight="bold" color="grey800" uppercase>
        {formatDateWithLocale(stringToDate(date))}
      </TextComponent>
      {start && end && (
        <View style={styles.slot}>
          <TextComponent fontSize="16" fontWeight="medium" tabular>
            {t('screens.spaces.booking.slot', { start, end })}
          </TextComponent>
        </View>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: dimensions.s12, padding: dimensions.s16 },
  slot: {
    padding: dimensions.s12,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey100,
  },
})
