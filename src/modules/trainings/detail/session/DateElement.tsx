/*
 * Sorts a session by its two moments into one of three modes and draws the row that fits. One day
 * shows the date once with both times below it; two days give each moment a line with its own date
 * and time. The day icon beside them shows the start in both cases.
 */
import { DateTime } from 'luxon'
import { StyleSheet, View } from 'react-native'

import { dateTimeToTimeString } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { IconTile } from '../../components/IconTile'

const MODES = { SELF_PLACED: 'selfPlaced', ONE_DAY: 'oneDay', TWO_DAYS: 'twoDays' } as const

interface DateElementProps {
  startsAt: DateTime | undefined
  endsAt: DateTime | undefined
}

/**
 * Compares calendar days, not length: 22:00 to 01:00 the next day lasts three hours and is still
 * 'twoDays'. One moment without the other also gives 'twoDays', so the mode alone does not promise
 * that both are there.
 */
export function getMode({ startsAt, endsAt }: DateElementProps) {
  if (!startsAt && !endsAt) return MODES.SELF_PLACED
  return startsAt && endsAt && startsAt.hasSame(endsAt, 'day') ? MODES.ONE_DAY : MODES.TWO_DAYS
}

/**
 * Writes the month out in the order of the locale, such as "May 20, 2026" in American English.
 */
const toDay = (dateTime: DateTime) => dateTime.toLocaleString(DateTime.DATE_FULL)

/** On a narrow phone, the time at the end of the line would be cut off first: "September" leaves it no room. */
const wholeMoment = {
  fontWeight: 'semibold',
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.8,
} as const

/** When a session takes place: at any time, on one day, or from one day to another. */
export function DateElement({ startsAt, endsAt }: DateElementProps) {
  const { t } = useTranslation()
  const mode = getMode({ startsAt, endsAt })
  if (mode === MODES.SELF_PLACED) return <SelfPlaced />
  // Catches the half-dated session that getMode counts as 'twoDays': nothing is drawn for it.
  // Below this line both moments are there for the types as well.
  if (!startsAt || !endsAt) return null

  const [start, end] = [startsAt, endsAt].map(dateTimeToTimeString)
  return (
    <View style={styles.row}>
      <DayIcon date={startsAt} />
      <View style={styles.texts}>
        {mode === MODES.ONE_DAY ? (
          <>
            <TextComponent fontWeight="semibold">{toDay(startsAt)}</TextComponent>
            <TextComponent color="grey800">
              {t('screens.trainings_list.next_session_card.time', { start: start ?? '', end: end ?? '' })}
            </TextComponent>
          </>
        ) : (
          <>
            <TextComponent {...wholeMoment}>
              {`${raiseFirstLetter(t('screens.training_session.from'))} ${toDay(startsAt)} ${start}`}
            </TextComponent>
            <TextComponent {...wholeMoment}>
              {`${raiseFirstLetter(t('screens.training_session.to'))} ${toDay(endsAt)} ${end}`}
            </TextComponent>
          </>
        )}
      </View>
    </View>
  )
}

/**
 * Shares its row styles with the dated form, so the texts stand in the same place. An icon tile
 * replaces the day icon, as there is no day to show.
 */
function SelfPlaced() {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <IconTile icon="calendar-2" color="radical1000" background="radical200" />
      <View style={styles.texts}>
        <TextComponent fontWeight="semibold">{t('screens.training_session.self_paced')}</TextComponent>
        <TextComponent color="grey800">{t('screens.training_session.no_date_specified')}</TextComponent>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  texts: { flex: 1 },
})
