/*
 * Ends the working day, either from a button or from a reminder that shows once the day has passed
 * its estimate. The button first looks at the break errors worked out during rendering: with
 * errors it opens BreakAlertsDetected, without them it clocks out directly. The reminder skips
 * that check and sends forgotClockOut instead of clockOut. Both go through useClockOut, which asks
 * afterwards whether the shift is still open and reports an error if it is.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { checkReviews, ReviewThresholdOptions } from '@/session/review'
import { useCanSeeAttendance, useCurrentEmployee } from '@/data/context'
import {
  type BreakSettingModel,
  buildShiftFromOpenShift,
  type ScheduleDistributionModel,
} from '@/data/stores/attendance'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useValidateBreakDurationRules } from '../../records/breakRules'
import { useClockIn } from '../../records/timesheet'
import { ActionFrom, Actions, type Prerequisite } from '../actions/clockActions'
import { isOpenShift } from '../actions/isOpenShift'
import { addLocationWorplaceToPrerequsite } from '../actions/prerequisites'
import { type ActionButtonProps, useClockAction } from '../actions/useClockAction'
import { BreakAlertsDetected } from './BreakAlertsDetected'
import { Reminder } from './EstimatedHoursReminder'

interface ClockOutButtonProps extends ActionButtonProps {
  currentBreakSetting?: BreakSettingModel
  scheduleDistribution?: ScheduleDistributionModel
  /**
   * Includes the running shift, which is why its duration is subtracted below to get the time
   * before it.
   */
  workedDurationToday: number
  /** The button beside that for a break. */
  small?: boolean
  fullSize?: boolean
  /** No button: only the question whether the day ended as it was meant to. */
  hasReminder?: boolean
}

/** Whether the breaks of the day would break the company's rules if the person clocked out now. */
function useBreakErrors({ currentBreakSetting, openShift }: ClockOutButtonProps) {
  const { shiftsForToday } = useClockIn()
  const employee = useCurrentEmployee()
  // Both settings must be on; a missing break setting means that there are no rules to break.
  const hasRules = Boolean(currentBreakSetting?.manualBreakEnabled && currentBreakSetting.restTimeEnabled)
  // The running shift stands in the day's list already: counted twice, it would ask for twice the rest.
  const finished = shiftsForToday.filter(({ id }) => id !== openShift?.id)
  const shifts = openShift ? [...finished, buildShiftFromOpenShift(openShift)] : finished
  // Hooks have to run on every render, so the validation is told to skip rather than left out. The
  // return below then gives an empty list, whatever the hook holds.
  const { errors } = useValidateBreakDurationRules(shifts, employee?.attendanceEmployeeSettingsId, {
    skip: !hasRules,
  })
  return hasRules ? errors : []
}

function useClockOut(props: ActionButtonProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const clock = useClockAction(props)
  const { openShift, workLocationType, workplaceId } = props

  // Runs after failed attempts as well as successful ones, since the state of the shift decides
  // about the toast. The review check isn't waited for, so it can't hold up that answer.
  const checkWhatCameOfIt = async () => {
    void checkReviews(ReviewThresholdOptions.ClockOut)
    const isStillOpen = await isOpenShift(Actions.clockOut, openShift)
    if (isStillOpen) showToast(t('screens.home.clock_in.clock_out_with_error'), 'error')
  }

  return (
    action: typeof Actions.clockOut | typeof Actions.forgotClockOut = Actions.clockOut,
    onDone?: () => void,
  ) => {
    const isForgotten = action === Actions.forgotClockOut
    log(isForgotten ? logEvents.dashboard.forgotClockOut : logEvents.dashboard.clockInStop, {
      from: isForgotten ? ActionFrom.forgotClockOutModal : ActionFrom.timeTrackingWidget,
    })
    // A forgotten clock-out is sent as its own action but judged as an ordinary one, and it shares
    // the same texts and error type.
    void clock({
      action,
      judgedAs: Actions.clockOut,
      complete: (prerequisite: Prerequisite) =>
        addLocationWorplaceToPrerequsite(workLocationType, prerequisite, workplaceId),
      success: 'screens.home.clock_in.clock_out_success',
      failure: 'screens.home.clock_in.clock_out_with_error',
      errorType: 'clock_out_slider',
      // onDone runs before the check, and after a success only. The promise of the check is
      // returned, so the caller can wait for it.
      afterwards: isDone => {
        if (isDone) onDone?.()
        return checkWhatCameOfIt()
      },
    })
  }
}

export const ClockOutButton = observer(function ClockOutButton(props: ClockOutButtonProps) {
  const { t } = useTranslation()
  const [hasAlerts, setHasAlerts] = useState(false)
  // This hook and those around it stay above the early return for the reminder, because their
  // order must be the same on each render.
  const errors = useBreakErrors(props)
  const clockOut = useClockOut(props)
  const canSeeAttendance = useCanSeeAttendance()

  if (props.hasReminder) {
    const { scheduleDistribution, workedDurationToday, openShift } = props
    const estimatedMinutes = scheduleDistribution?.estimatedMinutes ?? 0
    const workedBefore = workedDurationToday - (openShift?.duration ?? 0)
    // True only if the running shift itself crossed the estimate. With 480 estimated and 490
    // worked, a shift of 200 began at 290, so the reminder shows; a shift of 5 began at 485, so it
    // doesn't. Exactly 480 isn't past yet.
    const isJustPast = workedBefore < estimatedMinutes && workedDurationToday > estimatedMinutes
    if (!canSeeAttendance || !isJustPast) return null
    return (
      <Reminder
        onCheckToggle={() => clockOut(Actions.forgotClockOut)}
        estimatedMinutes={estimatedMinutes}
        workedDurationToday={workedDurationToday}
      />
    )
  }

  return (
    <>
      {(props.small || props.fullSize) && (
        <Button
          variant="ghost"
          iconV2="stop"
          title={t('screens.home.clock_in.clock_out')}
          onPress={() => (errors.length > 0 ? setHasAlerts(true) : clockOut())}
        />
      )}
      <BreakAlertsDetected
        visible={hasAlerts}
        errors={errors}
        onClose={() => setHasAlerts(false)}
        openShift={props.openShift}
        onCheckToggle={onDone => clockOut(Actions.clockOut, onDone)}
      />
    </>
  )
})
