import { useState } from 'react'

/**
 * What was there before a new question stays until that is answered: fields must not vanish under somebody's finger. Not
 * so for another subject: what one person may choose is not for the next.
 */
export function useSettled<Value>(value: Value, isLoading: boolean, subject: unknown): Value {
  const [settled, setSettled] = useState({ value, subject })
  if (!isLoading && (settled.value !== value || settled.subject !== subject)) setSettled({ value, subject })
  return isLoading && settled.subject === subject ? settled.value : value
}
