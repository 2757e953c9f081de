import { useCallback, useState } from 'react'

/** A pull to refresh that is on until the answer, or the failure, has come. */
export function useRefresh(askAgain: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false)
  const refresh = useCallback(async () => {
    setRefreshing(true)
    try {
      await askAgain()
    } finally {
      setRefreshing(false)
    }
  }, [askAgain])
  return { refresh, refreshing }
}
