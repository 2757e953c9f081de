import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useState } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { useDay } from './useDay'

/** Something that follows the time of day: worked out whenever somebody opens the screen, and anew on another day. */
export function useDaytime<Value>(workOut: () => Promise<Value>): Value | undefined {
  const isFocused = useIsFocused()
  const day = useDay()
  const [value, setValue] = useState<Value>()
  const update = useEffectEvent(async () => setValue(await workOut()))

  useEffect(() => {
    if (isFocused) void update()
  }, [isFocused, day])

  return value
}
