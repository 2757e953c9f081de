import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useState } from 'react'

import { useOnReturnToApp } from '@/core/hooks'

/** Something that follows the time of day: worked out whenever somebody opens the screen or comes back to it. */
export function useDaytime<Value>(workOut: () => Promise<Value>): Value | undefined {
  const [value, setValue] = useState<Value>()
  const update = useCallback(async () => setValue(await workOut()), [workOut])
  useFocusEffect(useCallback(() => void update(), [update]))
  useOnReturnToApp(update)

  return value
}
