/*
 * Writes the heading for the selected day in the current language, with a coloured word after it
 * when the day is yesterday, today or tomorrow.
 */
import type { DateTime } from 'luxon'

import { isDateTimeToday, isDateTimeTomorrow, isDateTimeYesterday } from '@/core/dates'
import { i18n, useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import { TextComponent } from '@/orlim/atoms/TextComponent'

/** "Wednesday 23 Today". The month is only told where the strip shows another one. */
export function DayLine({ day, month }: { day: DateTime; month: DateTime }) {
  const { t } = useTranslation()
  // The comparison includes the year. With the strip on May 2026, 1 June reads "Monday 1, June" in
  // English.
  const pattern = day.hasSame(month, 'month') ? 'cccc d' : 'cccc d, LLLL'
  // For a day further away this ends as false, and nothing is drawn after the date.
  const nearness =
    (isDateTimeToday(day) && t('common.today')) ||
    (isDateTimeTomorrow(day) && t('common.tomorrow')) ||
    (isDateTimeYesterday(day) && t('screens.tasks.due_date.yesterday'))
  return (
    <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
      {raiseFirstLetter(day.setLocale(i18n.locale).toFormat(pattern))}
      {nearness && (
        <TextComponent fontSize="18" fontWeight="semibold" color="radical1000">
          {` ${raiseFirstLetter(nearness)}`}
        </TextComponent>
      )}
    </TextComponent>
  )
}
