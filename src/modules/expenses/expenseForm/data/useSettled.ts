import { useState } from 'react'

/** What was there before a new question stays until that is answered: fields must not vanish under somebody's finger. */
export function useSettled<Value>(value: Value, isLoading: boolean): Value {
  const [settled, setSettled] = useState(value)
  if (!isLoading && settled !== value) setSettled(value)
  return isLoading ? settled : value
}
