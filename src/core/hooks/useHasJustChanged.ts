import { useEffect, useState } from 'react'

/** Long enough for the second tap of a double tap, and too short to be noticed by whoever has read the new text. */
const ONE_SECOND = 1000

/** True for a second after each change of the value, but not at first. */
export function useHasJustChanged(value: unknown): boolean {
  const [seen, setSeen] = useState(value)
  const [isFresh, setIsFresh] = useState(false)
  if (!Object.is(seen, value)) {
    setSeen(value)
    setIsFresh(true)
  }
  useEffect(() => {
    if (!isFresh) return
    const timer = setTimeout(() => setIsFresh(false), ONE_SECOND)
    return () => clearTimeout(timer)
  }, [isFresh, value])
  return isFresh
}
