import { useFocusEffect, useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'

import { useActionOnInterval, useReturnToApp } from '@/core/hooks'
import { useHasDesktopClockInEnabled } from '@/data/availability'

import { useOnLateEntry } from '../../records/timesheet'
import type { ClockInData } from './ClockInData'

const ASKS_EVERY = 5000

/**
 * Whoever comes back to the widget may have changed their timesheet meanwhile, or have clocked out at a terminal.
 * Where people clock in at their desks as well, it asks again and again; elsewhere only until it has an answer. It draws
 * nothing, so that the widget isn't drawn anew each time.
 */
export const UpToDate = observer(function UpToDate({ data }: { data: ClockInData }) {
  const { refresh, reload, isOutdated } = data
  useFocusEffect(useCallback(() => void refresh(), [refresh]))
  useReturnToApp(refresh)
  useOnLateEntry(reload)
  const isFocused = useIsFocused()
  const clocksInAtDesk = useHasDesktopClockInEnabled()
  const isDue = isFocused && (clocksInAtDesk || isOutdated)
  useActionOnInterval({ action: refresh, interval: ASKS_EVERY, condition: isDue })
  return null
})
