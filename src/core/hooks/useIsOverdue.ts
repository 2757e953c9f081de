import { useEffect, useState } from 'react'

import { LONGEST_WAIT } from './inTime'

/** Whether somebody has waited too long by now. Another question begins another wait. */
export function useIsOverdue(isWaiting: boolean, { question = '', limit = LONGEST_WAIT } = {}): boolean {
  const [overdue, setOverdue] = useState<string>()

  useEffect(() => {
    if (!isWaiting) return
    const wait = setTimeout(() => setOverdue(question), limit)
    return () => {
      clearTimeout(wait)
      setOverdue(undefined)
    }
  }, [isWaiting, question, limit])

  return isWaiting && overdue === question
}
