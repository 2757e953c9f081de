import { useCallback, useState } from 'react'

import { inTime } from './inTime'

/** For a screen that is pulled down: reloads it, and says for how long. What has failed is told by whoever reloads. */
export function useRefreshing(reload: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const onRefresh = useCallback(async () => {
    setIsRefreshing(true)
    await inTime(reload()).catch(() => undefined) // an answer that is lost must not keep the wheel turning
    setIsRefreshing(false)
  }, [reload])
  return { isRefreshing, onRefresh }
}
