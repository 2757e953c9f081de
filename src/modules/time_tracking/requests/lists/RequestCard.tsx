/*
 * Draws one request as a row that can be pressed: its day, what was asked for, and a tag with its
 * status. It knows nothing of the kind of request, since the caller gives the detail, the colours
 * and the action.
 */
import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'

import { TimesheetTag } from '../../components/rows'
import type { GroupColors } from './RequestGroups'

interface RequestCardProps extends GroupColors {
  /**
   * Only what the card reads, so that edit requests and overtime requests both fit without a
   * common base class.
   */
  request: { date: DateTime; isApproved: boolean; isRejected: boolean }
  /** What was asked for. */
  detail: string
  onPress: () => void
}

/**
 * Width at the normal text size. It is multiplied by the font scale, so the date keeps its room
 * when texts grow: at a scale of 1.5 it starts from 138.
 */
const ROOM_OF_DATE = 92

/** A request of one day, and what became of it. */
export const RequestCard = observer(function RequestCard({
  request,
  detail,
  onPress,
  ...colors
}: RequestCardProps) {
  const { t } = useTranslation()
  const { fontScale } = useWindowDimensions()
  const { date, isApproved, isRejected } = request
  // Whatever is neither approved nor rejected counts as pending. The value becomes part of a
  // translation key, so a new status needs its text as well.
  const status = isApproved ? 'approved' : isRejected ? 'rejected' : 'pending'
  return (
    <Touchable style={styles.card} onPress={onPress}>
      <View style={styles.details}>
        <View style={[styles.texts, { flexBasis: ROOM_OF_DATE * fontScale }]}>
          <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1}>
            {date.toFormat('dd/MM/yyyy')}
          </TextComponent>
          <TextComponent color="grey800" numberOfLines={2}>
            {detail}
          </TextComponent>
        </View>
        <TimesheetTag {...colors}>{t(`screens.clock_in.requests.status.${status}`)}</TimesheetTag>
      </View>
      <LeadsOnMark />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12, padding: dimensions.s16 },
  // Large texts push the status below them.
  details: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dimensions.s12 },
  texts: { flexGrow: 1 }, // if they could shrink as well, a phone would keep the status beside them
})
