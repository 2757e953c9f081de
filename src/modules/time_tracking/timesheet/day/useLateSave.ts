import { useIsFocused } from 'expo-router/react-navigation'
import { reaction } from 'mobx'
import { useEffect } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { useClockIn } from '../../records/timesheet'

/** Runs when a form has saved an entry after it was left: it reads the entry's month again then. */
export function useLateSave(callback: () => void): void {
  const { selectedPeriodShifts } = useClockIn()
  const isFocused = useIsFocused()
  const handleChange = useEffectEvent(() => {
    if (isFocused) callback()
  })
  useEffect(
    () =>
      reaction(
        () => selectedPeriodShifts.toJS(),
        () => handleChange(),
      ),
    [selectedPeriodShifts],
  )
}
