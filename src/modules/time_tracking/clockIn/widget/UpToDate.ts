import { useFocusEffect, useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'

import { useActionOnInterval, usePoll, useReturnToApp } from '@/core/hooks'
import { useHasDesktopClockInEnabled } from '@/data/availability'
import { useLostPart } from '@/modules/widgets'

import { useOnLateEntry } from '../../records/timesheet'
import type { ClockInData } from './ClockInData'

const ASKS_EVERY = 5000

const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 60_000

interface UpToDateProps {
  data: ClockInData
  /** The widget lacks something. */
  isLost: boolean
  /** Asks for that. It stays the same, so that this isn't rendered with each change of the widget. */
  retry: () => unknown
  /** Some of what the widget shows is on its way. */
  isAsking: boolean
}

/**
 * Whoever comes back to the widget may have changed their timesheet meanwhile, or have clocked out at a terminal. Where
 * people clock in at their desks as well, it asks again and again. What was lost is asked for after a longer pause each
 * time, and nothing else meanwhile: every phone does so, and a platform in trouble has to get over it. It draws nothing, so
 * that the widget isn't drawn anew each time.
 */
export const UpToDate = observer(function UpToDate({ data, isLost, retry, isAsking }: UpToDateProps) {
  const { refresh, reload } = data
  useFocusEffect(useCallback(() => void refresh(), [refresh]))
  useReturnToApp(refresh)
  useOnLateEntry(reload)
  const isFocused = useIsFocused()
  const clocksInAtDesk = useHasDesktopClockInEnabled()

  const [retries, setRetries] = useState(0)
  const askAgain = () => {
    setRetries(retries + 1)
    void retry()
    if (clocksInAtDesk) void refresh() // whatever else is lost for hours, the buttons have to keep up
  }
  usePoll(askAgain, isLost ? Math.min(FIRST_PAUSE * 2 ** retries, LONGEST_PAUSE) : null)
  if (retries > 0 && !isLost && !isAsking) setRetries(0)
  useLostPart(isLost, retry)

  const isDue = isFocused && clocksInAtDesk && !isLost && retries === 0
  useActionOnInterval({ action: refresh, interval: ASKS_EVERY, condition: isDue })
  return null
})
