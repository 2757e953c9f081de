import { useEffect, useRef } from 'react'

/** Tells after a late answer whether the form that has asked is still there. */
export function useIsThere(): () => boolean {
  const isThere = useRef(true)
  useEffect(() => {
    isThere.current = true
    return () => void (isThere.current = false)
  }, [])
  return () => isThere.current
}
