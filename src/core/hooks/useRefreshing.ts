import { useCallback, useState } from 'react'

/** For a screen that is pulled down: reloads it, and says for how long. To tell people of a failure is up to `reload`. */
export function useRefreshing(reload: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const onRefresh = useCallback(async () => {
    setIsRefreshing(true)
    await reload().catch(() => undefined)
    setIsRefreshing(false)
  }, [reload])
  return { isRefreshing, onRefresh }
}
