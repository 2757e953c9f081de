/*
 * Draws the top row of the clock-in widget: an icon, a caption above the duration as text, and a
 * chevron that turns with the expanded state. The open shift settles the icon, the caption and the
 * colour of the dot; without one, the row reads as work. The duration and the dot's visibility
 * come ready from the parent, so nothing here counts time.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import { isWorkLocationType, type OpenShiftModel } from '@/data/stores/attendance'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon, type TokenIconSize } from '@/orlim/icons/TokenIcon'

import { useClockInBreakConfigurations } from '../../records/breakConfigurations'
import { Dot } from '../../components/rows'
import { getBreakName } from '../../records/shifts'

interface ChevronProps {
  expanded: boolean
  color: ColorName
  size: TokenIconSize
}

/**
 * Half a turn of the one icon makes it point up, so no second icon has to match it in size and
 * colour.
 */
export const Chevron = ({ expanded, color, size }: ChevronProps) => (
  <View style={{ transform: [{ rotate: expanded ? '180deg' : '0deg' }] }}>
    <TokenIcon name="chevron-down" color={color} size={size} />
  </View>
)

/**
 * It calls hooks, so it has to run in the render of a component. Caption does that as an observer,
 * and so follows what is observable in the shift and the break settings.
 */
function useCaption(openShift: OpenShiftModel | undefined) {
  const { t } = useTranslation()
  const { hasPaidBreaksFF, todayBreaks, allBreaks, selectedBreak } = useClockInBreakConfigurations()
  if (openShift && !openShift.workable) {
    // This is false while the flag is off. Hence `||` below rather than `??`: false, undefined and
    // an empty name all end in the general word for a break.
    const name = hasPaidBreaksFF && getBreakName(todayBreaks, allBreaks, selectedBreak, openShift)
    return name || t('screens.home.clock_in.break_time')
  }
  // Only a type that passes the check becomes part of the translation key. Anything else, such as
  // no open shift, gets the caption for today's hours.
  const type = openShift?.locationType
  return isWorkLocationType(type)
    ? t(`screens.home.clock_in.work_location.description.${type}`)
    : t('screens.home.clock_in.today_hours')
}

/** By itself, as the kinds of break come later than the widget. */
const Caption = observer(function Caption({ openShift }: Pick<HeaderProps, 'openShift'>) {
  return (
    <TextComponent fontSize="16" color="grey800" numberOfLines={2}>
      {useCaption(openShift)}
    </TextComponent>
  )
})

/** The time is large already, and reads badly on two lines. */
const LARGEST_SCALE = 1.2

interface HeaderProps {
  /** Minutes: of today's work, or of the break that runs. */
  duration: number
  openShift?: OpenShiftModel
  expanded: boolean
  showBlinkingDot: boolean
}

/** What somebody wants to know at a glance: since when, and whether they are clocked in. */
export const Header = observer(function Header({
  duration,
  openShift,
  expanded,
  showBlinkingDot,
}: HeaderProps) {
  // With no open shift this is true: the tile shows the clock-in icon, and a dot, if asked for, is
  // green.
  const isWorking = openShift?.workable ?? true
  return (
    <View style={styles.header}>
      <View style={styles.tile}>
        <TokenIcon name={isWorking ? 'clock-in' : 'coffee'} color="radical1000" size="s24" />
      </View>
      <View style={styles.texts}>
        <Caption openShift={openShift} />
        <View style={styles.time}>
          <TextComponent tabular fontSize="24" fontWeight="semibold" maxFontSizeMultiplier={LARGEST_SCALE}>
            {minutesToText(duration, true)}
          </TextComponent>
          {showBlinkingDot && <Dot blinking color={isWorking ? 'green500' : 'yellow500'} />}
        </View>
      </View>
      <Chevron expanded={expanded} color="grey600" size="s24" />
    </View>
  )
})

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s16,
    padding: dimensions.s16,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s48,
    height: dimensions.s48,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.radical100,
  },
  texts: { flex: 1 },
  time: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
})
