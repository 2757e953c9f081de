/*
 * Chooses the buttons from what runs, whether it seems forgotten, and how breaks are taken. It
 * first works out where the next action takes place, then passes that with the common props to
 * each button, and draws the ones that fit. A choice of break that was begun but can't be used any
 * more is cleared on the way.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useHasClockInBreaksEnabled } from '@/data/availability'
import type { BreakSettingModel, ScheduleDistributionModel } from '@/data/stores/attendance'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'

import type { ActionButtonProps } from '../actions/useClockAction'
import { useClockInBreakConfigurations } from '../../records/breakConfigurations'
import { BreakButton } from '../buttons/BreakButton'
import { ClockInButton } from '../buttons/ClockInButton'
import { ClockOutButton } from '../buttons/ClockOutButton'
import { isPlaced, type PlacedShift, useWorkLocationType, useWorkplaceId } from './chosenPlace'

/**
 * The two omitted props are worked out in `Footer` and added for the buttons there.
 */
export interface FooterProps extends Omit<ActionButtonProps, 'workLocationType' | 'workplaceId'> {
  lastWorkingShift?: PlacedShift
  isPlaceLost: boolean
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

/** Whoever has left yesterday's forgotten shift alone still has to get in today. */
export const canClockIn = ({
  openShift,
  displayMissingClockOutView,
}: Pick<FooterProps, 'openShift' | 'displayMissingClockOutView'>) =>
  !openShift || (openShift.workable === true && displayMissingClockOutView)

/**
 * The work may have ended elsewhere while somebody was choosing a kind of break. Their choice ends with it, or it would
 * start a break as soon as they work again.
 */
function useChoiceOnlyFor(canStartBreak: boolean) {
  const { breakStartToggle, setBreakStartToggle, setSelectedBreak } = useClockInBreakConfigurations()
  // Clearing the toggle makes this false again, so the effect doesn't go round in circles.
  const isLost = breakStartToggle && !canStartBreak
  useEffect(() => {
    if (!isLost) return
    setBreakStartToggle(false)
    setSelectedBreak(undefined)
  }, [isLost, setBreakStartToggle, setSelectedBreak])
}

/** The buttons that fit to what somebody is doing. */
export function Footer({
  lastWorkingShift,
  isPlaceLost,
  scheduleDistribution,
  workedDurationToday,
  currentBreakSetting,
  hasGeoLocationBlock,
  displayMissingClockOutView,
  showClockOutReminder,
  hasProjectsFeature,
  ...common
}: FooterProps) {
  const { openShift, locations } = common
  // False without a shift and for forgotten work. A break counts as running even when it seems
  // forgotten, since `canClockIn` asks for work.
  const isRunning = !canClockIn({ openShift, displayMissingClockOutView })
  // A break is nowhere: work goes on where it was before.
  const running = isRunning ? [openShift, lastWorkingShift].find(isPlaced) : undefined
  const workLocationType = useWorkLocationType({ lastWorkingShift, isPlaceLost, running })
  const workplaceId = useWorkplaceId({ lastWorkingShift, isPlaceLost, running, locations })
  // Each set of props builds on the one before: the clock-out gets all that a break gets, and the
  // day's figures too.
  const buttonProps = { ...common, workLocationType, workplaceId }
  const breakProps = { ...buttonProps, currentBreakSetting }
  const clockOutProps = { ...breakProps, scheduleDistribution, workedDurationToday }

  // The hook comes first, since behind `&&` it would be skipped on some renders. Without a break
  // setting, breaks count as taken by hand.
  const takesBreaksByHand =
    useHasClockInBreaksEnabled() && !(currentBreakSetting?.automaticBreakEnabled ?? false)
  // Compared with `false`, as without a shift this is `undefined`, which is no break.
  const isOnBreak = openShift?.workable === false
  const canStartBreak = isRunning && !isOnBreak && takesBreaksByHand
  useChoiceOnlyFor(canStartBreak)

  // During work with breaks by hand, the break and clock-out buttons share a row; during such a
  // break there is just the button to end it. With automatic breaks, the clock-out takes the full
  // width whatever runs. The reminder is drawn in addition to these, and needs the day's figures.
  return (
    <View style={styles.area}>
      {!isRunning && (
        <ClockInButton
          {...buttonProps}
          isPlaceLost={isPlaceLost}
          hasGeoLocationBlock={hasGeoLocationBlock}
          hasProjectsFeature={hasProjectsFeature}
        />
      )}
      {isOnBreak && takesBreaksByHand && <BreakButton {...breakProps} viewBreakEnd />}
      {isRunning && !takesBreaksByHand && <ClockOutButton {...clockOutProps} fullSize />}
      {canStartBreak && (
        <ButtonRow>
          <BreakButton {...breakProps} viewBreakStart />
          <ClockOutButton {...clockOutProps} small />
        </ButtonRow>
      )}
      {openShift?.workable && scheduleDistribution && showClockOutReminder && (
        <ClockOutButton {...clockOutProps} hasReminder />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { gap: dimensions.s16, padding: dimensions.s16 },
})
