import { useEffect, useState } from 'react'

const COMES_UP_FOR = 700

/**
 * Whether the sheet around a component has been up for a moment. It comes up under the finger: the second of two taps on
 * whatever opened it means nothing in it. Until then its content should be out of reach, instead of looking as if it had
 * heard a tap.
 */
export function useHasComeUp() {
  const [hasComeUp, setHasComeUp] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setHasComeUp(true), COMES_UP_FOR)
    return () => clearTimeout(timer)
  }, [])
  return hasComeUp
}
