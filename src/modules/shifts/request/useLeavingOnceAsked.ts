import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { useLeaveScreen } from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useCurrentShift } from '../records/useLatestShift'

/**
 * Somebody may go back, or look at the teammate, while a request is on its way: once it has arrived, there is nothing left
 * to choose or to confirm.
 */
export function useLeavingOnceAsked() {
  const isFocused = useIsFocused()
  const leaveScreen = useLeaveScreen()
  const isAsked = (useCurrentShift()?.pendingSwapShifts.length ?? 0) > 0
  const leave = useEffectEvent(leaveScreen)
  useEffect(() => {
    if (isAsked && isFocused) leave()
  }, [isAsked, isFocused])
}
