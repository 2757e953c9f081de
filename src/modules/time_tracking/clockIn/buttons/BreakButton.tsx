/*
 * Renders the buttons that start and end a break, and settles what must be asked before either is
 * sent. A start press sends at once, or first opens the modal with the kinds of break; once a kind
 * is selected and breakStartToggle is up, an effect starts the break without another press. An end
 * press may first pass through AutoBreakAlert or MinBreakModal. All these ways meet in send, which
 * gives useClockAction the texts and the function that completes the prerequisite. The choice and
 * the toggle live in useClockInBreakConfigurations, so they have to be cleared here after use.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { currentSession, hasEndedSince } from '@/data/http'
import type { BreakSettingModel } from '@/data/stores/attendance'
import { Button } from '@/orlim/atoms/Button'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useClockInBreakConfigurations } from '../../records/breakConfigurations'
import { ActionFrom, Actions, type Prerequisite } from '../actions/clockActions'
import { addLocationWorplaceToPrerequsite } from '../actions/prerequisites'
import { type ActionButtonProps, useClockAction } from '../actions/useClockAction'
import { AutoBreakAlert } from './AutoBreakAlert'
import { MinBreakModal } from './MinBreakModal'

const START = {
  action: Actions.breakStart,
  success: 'screens.home.clock_in.break_start_success',
  failure: 'screens.home.clock_in.break_start_with_error',
} as const

const END = {
  action: Actions.breakEnd,
  success: 'screens.home.clock_in.break_end_success',
  failure: 'screens.home.clock_in.unable_to_break_end',
} as const

interface BreakButtonProps extends ActionButtonProps {
  currentBreakSetting?: BreakSettingModel
  /**
   * Also gates the start of a chosen break: while this is false, the effect below does nothing.
   */
  viewBreakStart?: boolean
  viewBreakEnd?: boolean
}

/** The break that the next press is about: the one that runs, else the kind that was chosen. */
function useBreakInUse({ openShift }: ActionButtonProps) {
  const { hasPaidBreaksFF, selectedBreak, todayBreaks } = useClockInBreakConfigurations()
  if (!hasPaidBreaksFF) return { id: undefined, properties: {} }

  // An open shift that isn't workable is the running break, so its kind wins over a choice. With
  // neither, the id stays undefined.
  const runningId = openShift?.workable === false ? openShift.timeSettingsBreakConfigId : undefined
  const id = runningId ?? selectedBreak?.timeSettingsBreakConfigurationId
  const inUse = todayBreaks?.find(
    ({ timeSettingsBreakConfigurationId }) => timeSettingsBreakConfigurationId === id,
  )
  // A kind that today's list doesn't contain is logged as unpaid.
  return { id, properties: { break_type: inUse?.paid ? 'paid' : 'unpaid', break_id: id } }
}

export const BreakButton = observer(function BreakButton({
  currentBreakSetting,
  viewBreakStart = false,
  viewBreakEnd = false,
  ...props
}: BreakButtonProps) {
  const { t } = useTranslation()
  const { openShift, workLocationType, isToggling, setToggling } = props
  const [isTooShort, setIsTooShort] = useState(false)
  const clock = useClockAction(props)
  const { id, properties } = useBreakInUse(props)
  const {
    breakStartToggle,
    setBreakStartToggle,
    hasPaidBreaksFF,
    selectedBreak,
    setSelectedBreak,
    setOpenBreaksModal,
    todayBreaks,
    askTodayBreaks,
  } = useClockInBreakConfigurations()

  // The location comes first, then the break's id is merged into the data that is there already.
  // Without an id the prerequisite goes out with its location alone.
  const complete = (prerequisite: Prerequisite) => {
    const located = addLocationWorplaceToPrerequsite(workLocationType, prerequisite)
    return id ? { ...located, data: { ...located.data, time_settings_break_configuration_id: id } } : located
  }
  // Clearing the choice right after the call does no harm: complete keeps the id of the render in
  // which it was made.
  const send = (texts: typeof START | typeof END) => {
    void clock({ ...texts, complete, errorType: 'break_slider' })
    setSelectedBreak(undefined) // a choice is for one break
  }

  const startBreak = () => {
    log(logEvents.dashboard.clockInPause, { from: ActionFrom.timeTrackingWidget, ...properties })
    send(START)
  }
  // The toggle goes down before the break starts. If it stayed up, the next kind to be selected
  // would start a break by itself.
  const startChosenBreak = useEffectEvent(() => {
    setBreakStartToggle(false)
    startBreak()
  })
  const isChosen = viewBreakStart && hasPaidBreaksFF && breakStartToggle && selectedBreak !== undefined
  // Runs when isChosen turns true, not on every render; the effect event still sees the newest
  // props and choice.
  useEffect(() => {
    if (isChosen) startChosenBreak()
  }, [isChosen])

  // An empty list and an unknown one are treated alike: there is nothing to choose from, so the
  // break starts at once.
  const offerKinds = (kinds: typeof todayBreaks) => {
    if (kinds && kinds.length > 0) setOpenBreaksModal(true)
    else startBreak()
  }

  /** A break without its kind isn't paid. But where nobody can tell the kinds, people take their break all the same. */
  const handleStart = async () => {
    if (!hasPaidBreaksFF) return startBreak()
    if (!askTodayBreaks) return offerKinds(todayBreaks)
    // A second press while the kinds are being loaded ends here, or it would ask and start twice.
    if (isToggling()) return
    // Taken before the wait, so that an answer arriving after this session has ended neither opens
    // the modal nor starts a break.
    const session = currentSession()
    setToggling(true)
    const kinds = await askTodayBreaks().catch(() => undefined)
    // Reached after a failure too, because the catch turns it into undefined. The flag is down
    // again before offerKinds may start the next action.
    setToggling(false)
    if (!hasEndedSince(session)) offerKinds(kinds)
  }

  const handleEnd = () => {
    log(logEvents.dashboard.clockInBackToWork, { from: ActionFrom.timeTrackingWidget, ...properties })
    // Asked before anything is busy: the loader would take these questions away with the button.
    if (currentBreakSetting && openShift?.isAutomaticClockedIn) {
      // Returning here leaves out the check for the minimum, so one press raises one question at
      // most.
      return AutoBreakAlert({ onToggle: () => send(END) })
    }
    // An unknown duration counts as zero.
    if (currentBreakSetting?.lessMinBreak(openShift?.duration ?? 0)) return setIsTooShort(true)
    send(END)
  }

  return (
    <>
      {viewBreakStart && (
        <Button
          variant="ghost"
          iconV2="pause-filled"
          title={t('screens.home.clock_in.break_start')}
          onPress={handleStart}
        />
      )}
      {viewBreakEnd && (
        <Button
          fullWidth
          iconV2="play-filled"
          title={t('screens.home.clock_in.break_end_button')}
          onPress={handleEnd}
        />
      )}
      <MinBreakModal
        visible={isTooShort}
        onClose={() => setIsTooShort(false)}
        onConfirm={() => send(END)}
        minBreakDuration={currentBreakSetting?.baseMinimalDuration ?? 0}
        openShift={openShift}
      />
    </>
  )
})
