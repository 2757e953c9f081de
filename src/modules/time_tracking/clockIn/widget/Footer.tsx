import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useHasClockInBreaksEnabled } from '@/data/availability'
import type { BreakSettingModel, ScheduleDistributionModel, ShiftModel } from '@/data/stores/attendance'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { ActionButtonProps } from '../actions/useClockAction'
import { BreakButton } from '../buttons/BreakButton'
import { ClockInButton } from '../buttons/ClockInButton'
import { ClockOutButton } from '../buttons/ClockOutButton'
import { useWorkLocationType, useWorkplaceId } from './chosenPlace'

export interface FooterProps extends Omit<ActionButtonProps, 'workLocationType' | 'workplaceId'> {
  lastWorkingShift?: ShiftModel
  scheduleDistribution?: ScheduleDistributionModel
  /** Minutes */
  workedDurationToday: number
  currentBreakSetting?: BreakSettingModel
  hasGeoLocationBlock: boolean
  /** The running shift seems to have been forgotten. */
  displayMissingClockOutView: boolean
  showClockOutReminder: boolean
  hasProjectsFeature: boolean
}

/** The buttons that fit to what somebody is doing. */
export function Footer({
  lastWorkingShift,
  scheduleDistribution,
  workedDurationToday,
  currentBreakSetting,
  hasGeoLocationBlock,
  displayMissingClockOutView,
  showClockOutReminder,
  hasProjectsFeature,
  ...common
}: FooterProps) {
  const { t } = useTranslation()
  const { openShift, locations } = common
  const { width, fontScale } = useWindowDimensions()
  const longest = Math.max(
    t('screens.home.clock_in.break_start').length,
    t('screens.home.clock_in.clock_out').length,
  )
  const half = width < (FRAMES + 2 * LETTER * longest) * fontScale ? styles.fitting : styles.half
  const workLocationType = useWorkLocationType({ lastWorkingShift })
  const workplaceId = useWorkplaceId({ lastWorkingShift, locations })
  const buttonProps = { ...common, workLocationType, workplaceId }
  const breakProps = { ...buttonProps, currentBreakSetting }
  const clockOutProps = { ...breakProps, scheduleDistribution, workedDurationToday }

  const takesBreaksByHand =
    useHasClockInBreaksEnabled() && !(currentBreakSetting?.automaticBreakEnabled ?? false)
  const isOnBreak = openShift?.workable === false
  // Whoever has left yesterday's forgotten shift alone still has to get in today.
  const isWorking = openShift?.workable === true && !displayMissingClockOutView
  const isRunning = isOnBreak || isWorking

  return (
    <View style={styles.area}>
      {!isRunning && (
        <ClockInButton
          {...buttonProps}
          hasGeoLocationBlock={hasGeoLocationBlock}
          hasProjectsFeature={hasProjectsFeature}
        />
      )}
      {isOnBreak && takesBreaksByHand && <BreakButton {...breakProps} viewBreakEnd />}
      {isRunning && !takesBreaksByHand && <ClockOutButton {...clockOutProps} fullSize />}
      {isWorking && takesBreaksByHand && (
        <View style={styles.halves}>
          <View style={half}>
            <BreakButton {...breakProps} viewBreakStart />
          </View>
          <View style={half}>
            <ClockOutButton {...clockOutProps} small />
          </View>
        </View>
      )}
      {openShift && scheduleDistribution && showClockOutReminder && (
        <ClockOutButton {...clockOutProps} hasReminder />
      )}
    </View>
  )
}

/** Where half the width is too little for the longer word, each button takes what its own word needs. */
const LETTER = 9.5
/** What stands around the two words: icons, and the space between everything. */
const FRAMES = 180

const styles = StyleSheet.create({
  area: { gap: dimensions.s16, padding: dimensions.s16 },
  halves: { flexDirection: 'row', flexWrap: 'wrap', gap: dimensions.s12 },
  half: { flex: 1 },
  fitting: { flexGrow: 1 },
})
