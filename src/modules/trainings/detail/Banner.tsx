/*
 * Shows the head of a course: its name, its length and a tile for its status, on a ground whose
 * colour follows the status. When a next session is known, a button overlaps the lower edge and
 * opens that session through the training store. An undefined duration hides both the length and
 * the status tile, whereas zero hours are shown as self-paced.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import type { Session } from '../records/sessions'
import type { TrainingAttendanceStatus } from '../records/statuses'
import { trainingStore } from '../records/trainingStore'

interface Look {
  /**
   * A colour value that is ready for use, unlike the name below, which is looked up in the palette
   * when the tile is drawn.
   */
  background: string
  color: ColorName
  /**
   * Without one, the tile shows a white ring.
   */
  icon?: GlyphName
}

/**
 * Typed as a full record, so a status added to the union does not compile until it has a look
 * here.
 */
const looks: Record<TrainingAttendanceStatus, Look> = {
  completed: { background: colors.lime200, color: 'green500', icon: 'check' },
  inProgress: { background: colors.dataBackground6, color: 'tangerine1000', icon: 'in-progress' },
  notStarted: { background: colors.darker100, color: 'grey800' },
}

interface BannerProps {
  status: TrainingAttendanceStatus
  training: { name?: string | null }
  /** Hours; absent when nobody knows the sessions, nor how far they have come. */
  duration: number | undefined
  nextSession: Session | undefined
}

/** The course, how far it has come, and the way to its next session. */
export function Banner({ status, training, duration, nextSession }: BannerProps) {
  const { t } = useTranslation()
  const { background, color, icon } = looks[status]
  const { setSelectedSession, setShowSessionDetail } = trainingStore()
  const openNext = () => {
    // The session is selected before the detail is shown, so that whatever reacts to the flag
    // finds the new session and not the one opened before.
    setSelectedSession(nextSession ?? null)
    setShowSessionDetail(true)
  }
  return (
    <View>
      <View style={[styles.banner, { backgroundColor: background }, !!nextSession && styles.withButton]}>
        <View style={styles.texts}>
          <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
            {training.name}
          </TextComponent>
          {duration !== undefined && (
            <View style={styles.duration}>
              <TokenIcon name="clock" size="s20" color="grey800" />
              <TextComponent color="grey800">
                {duration
                  ? t('screens.training_detail.hours', { count: duration })
                  : t('screens.training_detail.self_paced')}
              </TextComponent>
            </View>
          )}
        </View>
        {duration !== undefined && (
          <View style={[styles.status, { backgroundColor: colors[color] }]}>
            {icon ? <TokenIcon name={icon} size="s24" color="white" /> : <View style={styles.ring} />}
          </View>
        )}
      </View>
      {nextSession && (
        <View style={styles.button}>
          <Button icon="book" title={t('screens.training_detail.next_session_button')} onPress={openNext} />
        </View>
      )}
    </View>
  )
}

/**
 * Half of this is the negative margin that pulls the button over the banner's edge, and the same
 * half is added to the banner's bottom padding to keep the texts clear of it. It has to match the
 * real height of the button for the edge to run through its middle.
 */
const BUTTON_HEIGHT = dimensions.s48

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: dimensions.s16,
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingVertical: dimensions.s24,
  },
  withButton: { paddingBottom: BUTTON_HEIGHT / 2 + dimensions.s16 },
  texts: { flex: 1, gap: dimensions.s8 },
  duration: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  status: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s48,
    height: dimensions.s48,
    borderRadius: borderRadius.abs012,
  },
  ring: {
    width: dimensions.s20,
    height: dimensions.s20,
    borderWidth: 3,
    borderColor: colors.white,
    borderRadius: borderRadius.abs999,
  },
  button: {
    alignItems: 'flex-start',
    marginTop: -BUTTON_HEIGHT / 2,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
})
