/*
 * Draws one planned session as a card: the two names, then the day and its times, then the place.
 * The moments go as they are to the functions of useCalculateDates, which turn them into a date
 * for the icon and into texts. The card keeps no state, so what it shows follows from its props
 * and the language.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { borderedCard } from '../components/borderedCard'
import { MeetingButton, Place } from '../components/Place'
import type { PlannedSession } from '../records/trainings'
import { useCalculateDates } from './useCalculateDates'

/**
 * Leads from the modality in the data to the label of the place. The keys must match the data
 * letter by letter; null or an unknown value finds nothing, and the place then gets no title.
 */
const modalities = new Map<string | null, TranslationKey>([
  ['online', 'screens.trainings_list.next_session_card.online'],
  ['mixed', 'screens.trainings_list.next_session_card.mixed'],
  ['presencial', 'screens.trainings_list.next_session_card.onsite'],
])

interface NextSessionCardProps {
  /**
   * Compared by reference, as memo does: the same object skips the render, a new one with equal
   * content does not.
   */
  session: PlannedSession
  trainingName: string | null
}

/** When and where somebody is expected next. */
export const NextSessionCard = memo(function NextSessionCard({
  session: { name, startsAt, endsAt, modality, link, location },
  trainingName,
}: NextSessionCardProps) {
  const { t } = useTranslation()
  const { formatedDate, formatedTime, formatedEnd, unFormatedDate } = useCalculateDates()
  const modalityKey = modalities.get(modality)
  // Only a session that is wholly online gets the meeting button. For 'mixed' this is false,
  // though its link is still handed to the place along with the location.
  const isOnline = modality === 'online'
  // The start decides about the whole date row: without it, an end is not shown either. A start
  // without an end shows its time alone.
  return (
    <Card style={[borderedCard.outline, borderedCard.content]}>
      <View>
        <TextComponent fontSize="16" fontWeight="semibold">
          {name}
        </TextComponent>
        <TextComponent color="grey800">{trainingName}</TextComponent>
      </View>
      <Separator />
      {!!startsAt && (
        <View style={styles.row}>
          <DayIcon date={unFormatedDate(startsAt)} />
          <View style={styles.texts}>
            <TextComponent fontWeight="semibold">{formatedDate(startsAt)}</TextComponent>
            <TextComponent color="grey800">
              {endsAt
                ? t('screens.trainings_list.next_session_card.time', {
                    start: formatedTime(startsAt),
                    end: formatedEnd(startsAt, endsAt),
                  })
                : formatedTime(startsAt)}
            </TextComponent>
          </View>
        </View>
      )}
      <Place isOnline={isOnline} title={modalityKey && t(modalityKey)} lines={[link, location]} />
      {isOnline && <MeetingButton title={t('screens.trainings_list.next_session_card.button')} link={link} />}
    </Card>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  texts: { flex: 1 },
})
