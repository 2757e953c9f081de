/*
 * Joins the day from the sheet with the kind from the address, and hands both to `Celebrations`.
 * The kind is also its key, so an address with another kind starts it afresh.
 */
import { useLocalSearchParams, usePathname } from 'expo-router'
import type { DateTime } from 'luxon'

import { formatDateWithLocale } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'

import { DaySheet } from '../components/DaySheet'
import { Celebrations } from './Celebrations'

/** Whose day it is, one person after another: everybody's day, or that of one kind first. */
export default function CelebrationsBS() {
  const { t } = useTranslation()
  const { type } = useLocalSearchParams<{ type?: string }>()
  // The picker lies over this sheet while its path is open. The carousel must then pause, or the
  // person would change during the choice.
  const isPickingEmoji = usePathname().includes('emoji-picker')
  const getTitle = (day: DateTime) =>
    t('screens.calendar.celebrations.title', {
      date: raiseFirstLetter(formatDateWithLocale(day, 'monthDay')),
    })
  return (
    <DaySheet
      initialyExpanded
      getTitle={getTitle}
      renderContent={day => <Celebrations key={type} day={day} type={type} isCovered={isPickingEmoji} />}
    />
  )
}
