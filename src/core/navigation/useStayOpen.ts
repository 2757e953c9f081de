import { type Route, useRoute } from 'expo-router/react-navigation'
import { useEffect } from 'react'

/** Whether something is written there, by the keys of the pages that say so. */
const written = new Map<string, boolean>()

/**
 * For a page with words or choices that nothing else keeps: while there are any, no link closes it. A page that lies above
 * such a one, and keeps nothing itself, says `false`.
 */
export function useStayOpen(isWritten: boolean): void {
  const { key } = useRoute()
  useEffect(() => {
    written.set(key, isWritten)
    return () => void written.delete(key)
  }, [key, isWritten])
}

/**
 * Of the pages that say nothing about it, people keep those that they have opened themselves: what a link has opened has
 * its own name as its path.
 */
export const hasToStay = ({ key, name, path }: Route<string>) => written.get(key) ?? path !== name
