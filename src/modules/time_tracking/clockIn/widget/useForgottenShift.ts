import { LocalStorageKeys, useLocalStorage } from '@/core/hooks'

import type { ClockInWidgetData } from './useData'

const { HIDE_FORGOT_CLOCK_OUT_WIDGET } = LocalStorageKeys

/** Somebody may leave a forgotten shift alone: it is not brought up again, but the next one is. */
export function useForgottenShift({ openShift, displayMissingClockOutView }: ClockInWidgetData) {
  const { storedValue, loading, setValue } = useLocalStorage(HIDE_FORGOT_CLOCK_OUT_WIDGET, '')
  const isForgotten = displayMissingClockOutView()
  const key = `${HIDE_FORGOT_CLOCK_OUT_WIDGET}:${openShift?.id}`
  return {
    isForgotten,
    isShown: isForgotten && !loading && storedValue !== key,
    dismiss: () => void setValue(key),
  }
}

export type ForgottenShift = ReturnType<typeof useForgottenShift>
