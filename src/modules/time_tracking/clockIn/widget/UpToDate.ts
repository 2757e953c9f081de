import { useFocusEffect, useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'

import { type Question, useActionOnInterval, usePoll, useReturnToApp } from '@/core/hooks'
import { useHasDesktopClockInEnabled } from '@/data/availability'
import { useLostPart } from '@/modules/widgets'

import { useOnLateEntry } from '../../records/timesheet'
import type { ClockInData } from './ClockInData'

const ASKS_EVERY = 5000

const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 60_000

interface UpToDateProps {
  data: ClockInData
  /** What the widget lacks. */
  lost: Question
  /** Some of it is on its way. */
  isAsking: boolean
}

/**
 * Whoever comes back to the widget may have changed their timesheet meanwhile, or have clocked out at a terminal. Where
 * people clock in at their desks as well, it asks again and again. What was lost is asked for after a longer pause each
 * time, and nothing else meanwhile: every phone does so, and a platform in trouble has to get over it. It draws nothing, so
 * that the widget isn't drawn anew each time.
 */
export const UpToDate = observer(function UpToDate({ data, lost, isAsking }: UpToDateProps) {
  const { refresh, reload } = data
  useFocusEffect(useCallback(() => void refresh(), [refresh]))
  useReturnToApp(refresh)
  useOnLateEntry(reload)
  const isFocused = useIsFocused()
  const clocksInAtDesk = useHasDesktopClockInEnabled()

  const [retries, setRetries] = useState(0)
  const askAgain = () => {
    setRetries(retries + 1)
    void lost.retry()
    if (clocksInAtDesk) void refresh() // whatever else is lost for hours, the buttons have to keep up
  }
  usePoll(askAgain, lost.hasFailed ? Math.min(FIRST_PAUSE * 2 ** retries, LONGEST_PAUSE) : null)
  if (retries > 0 && !lost.hasFailed && !isAsking) setRetries(0)
  useLostPart(lost.hasFailed, lost.retry)

  const isDue = isFocused && clocksInAtDesk && !lost.hasFailed && retries === 0
  useActionOnInterval({ action: refresh, interval: ASKS_EVERY, condition: isDue })
  return null
})
