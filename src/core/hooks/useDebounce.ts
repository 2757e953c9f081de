import { useEffect, useState } from 'react'

interface Debounce<Value> {
  value: Value
  delay: number
  /** This value shows at once: the start of loading, or a search that was cleared. */
  notDelayIf: Value
  initialValue?: Value
}

/** The value once it has stayed the same for the delay. */
export function useDebounce<Value>({ value, delay, notDelayIf, initialValue }: Debounce<Value>): Value {
  const [shown, setShown] = useState(initialValue === undefined ? value : initialValue)
  const isShownAtOnce = value === notDelayIf
  if (isShownAtOnce && shown !== value) setShown(value)

  useEffect(() => {
    const wait = setTimeout(() => setShown(value), delay)
    return () => clearTimeout(wait)
  }, [value, delay])

  return isShownAtOnce ? value : shown
}
