import { useEffect, useRef, useState } from 'react'

import { deleteItemFromAsyncStorage, getJSONFromAsyncStorage, setJSONWithAsyncStorage } from '@/core/storage'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Small values that stay on the device, also after a sign-out. */
export const LocalStorageKeys = {
  WELCOME_SPACE_MODAL: 'welcome_space_modal',
  FIRST_TASK_COMPLETED: 'first_task_completed',
  ONBOARDING_COMPLETED: 'onboarding_completed',
  HIDE_FORGOT_CLOCK_OUT_WIDGET: 'hide_forgot_clock_out_widget',
} as const

/**
 * A text, number or boolean that the device keeps for a screen. Where its storage is full, the value lasts until the screen is
 * gone. The first default is stored too, so later ones don't replace it.
 */
export function useLocalStorage<Value>(key: string, defaultValue: Value, suffix?: string) {
  const storageKey = suffix ? `${key}-${suffix}` : key
  const [held, setHeld] = useState({ storageKey, defaultValue, value: defaultValue, loading: true })
  if (held.storageKey !== storageKey || held.defaultValue !== defaultValue) {
    setHeld({ ...held, storageKey, defaultValue, loading: true })
  }

  // One after another: a value that is set while the first is still being read must last.
  const lastStep = useRef(Promise.resolve())
  const take = (step: () => Promise<Value>) => {
    lastStep.current = lastStep.current.then(async () => {
      const value = await step()
      setHeld(current =>
        current.storageKey === storageKey ? { ...current, value, loading: false } : current,
      )
    })
    return lastStep.current
  }

  const setValue = (value: Value) =>
    take(async () => {
      await setJSONWithAsyncStorage(storageKey, value)
      return value
    })

  const removeValue = () =>
    take(async () => {
      await deleteItemFromAsyncStorage(storageKey)
      return defaultValue
    })

  const load = useEffectEvent(() =>
    take(async () => {
      const stored = await getJSONFromAsyncStorage<Value>(storageKey)
      if (stored !== null) return stored
      await setJSONWithAsyncStorage(storageKey, defaultValue)
      return defaultValue
    }),
  )
  useEffect(() => void load(), [storageKey, defaultValue])

  return { storedValue: held.value, loading: held.loading, setValue, removeValue }
}
