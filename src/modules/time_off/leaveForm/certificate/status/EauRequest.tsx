/*
 * Shows the state of a certificate request as a coloured tag with a description, the time of the
 * last update and, for some failures, a sheet with details. The status is looked up once in
 * getStatusLook, and its look supplies colour, title, description and details heading. Missing or
 * unreadable dates are tolerated throughout, so the card can be drawn from a status alone.
 */
import { DateTime } from 'luxon'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatDateWithLocale } from '@/core/dates'
import { labelled, useTranslation } from '@/core/i18n'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { CertificateCard } from '../CertificateCard'
import { getStatusLook } from '../statuses'

interface EauRequestProps {
  /**
   * Any string is accepted; one without a look of its own is shown as unknown.
   */
  status: string
  updatedAt?: string
  confirmedStartDate?: DateTime
  confirmedEndDate?: DateTime
  errorMessages?: readonly string[] | null
}

/** In every language the certificate's days are written as the insurer writes them. */
const write = (day: DateTime | undefined, pattern: string) =>
  day?.isValid ? day.setLocale('en-US').toFormat(pattern) : '-'

/**
 * Gives time and day, such as "09:05, " and the localized date for 2025-03-04T09:05:00. A missing
 * value becomes an empty text, which is no valid date, so the result is empty and the line for the
 * update stays blank.
 */
const describeUpdate = (updatedAt = '') => {
  const moment = DateTime.fromISO(updatedAt)
  return moment.isValid ? `${moment.toFormat('HH:mm')}, ${formatDateWithLocale(moment, 'longMonthDay')}` : ''
}

/** How the request for the certificate of a sick leave went. */
export function EauRequest({
  status,
  updatedAt,
  confirmedStartDate,
  confirmedEndDate,
  errorMessages,
}: EauRequestProps) {
  const { t } = useTranslation()
  // Null until the sheet is mounted, which happens only with details; the button that opens it is
  // drawn under the same condition.
  const details = useRef<BottomSheetHandle>(null)
  const look = getStatusLook(status)
  const update = describeUpdate(updatedAt)
  // Looks that don't mention days ignore these values. The year is taken from the end alone: a
  // certificate from 2024-12-30 to 2025-01-03 gives "Dec 30", "Jan 3" and "2025".
  const description = look.describe({
    start_date: write(confirmedStartDate, 'MMM d'),
    end_date: write(confirmedEndDate, 'MMM d'),
    year: write(confirmedEndDate, 'yyyy'),
  })
  // Needs both a heading for this status and at least one message; otherwise neither the button
  // nor the sheet appears. The constant also tells TypeScript that errorMessages is present, which
  // the map below relies on.
  const hasDetails = !!look.details && !!errorMessages?.length
  return (
    <CertificateCard>
      <View style={styles.tag}>
        <Tag
          content={t(look.title)}
          color="grey1000"
          tagColor={look.color}
          fontSize="14"
          fontWeight="medium"
        />
      </View>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="medium">
        {t('screens.timeoff_leave_form.eau_confirmation.title')}
      </TextComponent>
      {!!description && <TextComponent color="grey800">{description}</TextComponent>}
      {hasDetails && (
        <Touchable accessibilityRole="button" style={styles.link} onPress={() => details.current?.open()}>
          <TextComponent fontWeight="medium" color="radical800">
            {t('screens.timeoff_leave_form.eau_confirmation.more_information')}
          </TextComponent>
        </Touchable>
      )}
      <TextComponent fontSize="12" color="grey800">
        {update && labelled(t('screens.timeoff_leave_form.eau_confirmation.updated'), update)}
      </TextComponent>
      {hasDetails && (
        <BottomSheetComponent ref={details} fitContent scrollable>
          <View style={styles.details}>
            {look.details && (
              <TextComponent fontSize="16" fontWeight="medium">
                {t(look.details)}
              </TextComponent>
            )}
            {errorMessages.map((message, index) => (
              <TextComponent key={index}>{message}</TextComponent>
            ))}
          </View>
        </BottomSheetComponent>
      )}
    </CertificateCard>
  )
}

/**
 * Laid out as a row, the tag is only as wide as its text instead of stretching across the card.
 */
const styles = StyleSheet.create({
  tag: { flexDirection: 'row' },
  link: { alignSelf: 'flex-start', paddingVertical: dimensions.s4 },
  details: { gap: dimensions.s8, paddingHorizontal: dimensions.s20, paddingBottom: dimensions.s20 },
})
