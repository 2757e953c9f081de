import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useState } from 'react'

import { useOnReturnToApp } from '@/core/hooks'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Something that follows the time of day: worked out whenever somebody opens the screen or comes back to it. */
export function useDaytime<Value>(workOut: () => Promise<Value>): Value | undefined {
  const isFocused = useIsFocused()
  const [value, setValue] = useState<Value>()
  const update = async () => setValue(await workOut())
  const handleFocus = useEffectEvent(update)

  useEffect(() => {
    if (isFocused) void handleFocus()
  }, [isFocused])
  useOnReturnToApp(update)

  return value
}
