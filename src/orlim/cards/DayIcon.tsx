/*
 * Draws a date as a small calendar leaf: a month band above a larger field with the day number.
 * The chosen size picks one row of measures, and the phone's font scale then stretches side and
 * radius so that the box keeps pace with its text. The month goes through a list of translation
 * keys, the day comes straight from the date. A date that luxon holds invalid leaves both fields
 * empty, while the leaf keeps its place.
 */
import type { DateTime } from 'luxon'
import { useWindowDimensions, View } from 'react-native'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { letterSpacings, type TypographyName } from '@/orlim/foundations/classicTheme'

interface Size {
  side: number
  radius: number
  monthSize: TypographyName
  daySize: TypographyName
  hasOutline?: boolean
}

/**
 * `satisfies` checks the rows yet keeps their names, so the `size` prop accepts exactly these
 * keys.
 */
const sizes = {
  small: { side: 40, radius: 12, monthSize: '9', daySize: '16', hasOutline: true },
  medium: { side: 48, radius: 10, monthSize: '10', daySize: '20' },
  medium_with_borders: { side: 48, radius: 16, monthSize: '10', daySize: '20', hasOutline: true },
} satisfies Record<string, Size>

/**
 * Stands in calendar order, because the month's number is the way in.
 */
const monthKeys: TranslationKey[] = [
  'common.abbreviatedMonths.january',
  'common.abbreviatedMonths.february',
  'common.abbreviatedMonths.march',
  'common.abbreviatedMonths.april',
  'common.abbreviatedMonths.may',
  'common.abbreviatedMonths.june',
  'common.abbreviatedMonths.july',
  'common.abbreviatedMonths.august',
  'common.abbreviatedMonths.september',
  'common.abbreviatedMonths.october',
  'common.abbreviatedMonths.november',
  'common.abbreviatedMonths.december',
]

interface DayIconProps {
  date: DateTime
  size?: keyof typeof sizes
  disabled?: boolean
}

/** A leaf of a tear-off calendar. It grows as a whole with the phone's text. */
export function DayIcon({ date, size = 'medium', disabled = false }: DayIconProps) {
  const { t } = useTranslation()
  const { fontScale } = useWindowDimensions()
  // The type `Size` is needed here: the medium row has no `hasOutline`, and without the type it
  // could not be read from all rows.
  const { monthSize, daySize, hasOutline, ...measures }: Size = sizes[size]
  // At a font scale of 1.5 the medium leaf goes from 48 to 72 and its radius from 10 to 15.
  const [side, radius] = [measures.side * fontScale, measures.radius * fontScale]
  // Luxon counts months from 1, the list from 0: March is 3 and reads index 2. An invalid date has
  // NaN as its month, which finds no key, so nothing is translated.
  const monthKey = monthKeys[date.month - 1]
  return (
    <View style={{ overflow: 'hidden', width: side, height: side, borderRadius: radius }}>
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          paddingTop: 2,
          backgroundColor: disabled ? baseColors.grey600 : baseColors.radical1000,
        }}
      >
        <TextComponent fontSize={monthSize} fontWeight="bold" color="grey000" uppercase>
          {monthKey && t(monthKey)}
        </TextComponent>
      </View>
      <View
        style={{
          flex: 2.5,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: baseColors.grey200,
        }}
      >
        <TextComponent
          fontSize={daySize}
          fontWeight="semibold"
          style={{ top: -2, letterSpacing: letterSpacings.tight }}
        >
          {date.isValid && date.day}
        </TextComponent>
      </View>
      {hasOutline && (
        <View
          pointerEvents="none"
          style={{
            position: 'absolute',
            inset: 0,
            borderWidth: 1,
            borderColor: baseColors.darker040,
            borderRadius: radius,
          }}
        />
      )}
    </View>
  )
}
