import { useCallback, useState } from 'react'

/** An answer that is lost must not keep the wheel turning. */
const LONGEST_WAIT = 20_000

/** For a screen that is pulled down: reloads it, and says for how long. What has failed is told by whoever reloads. */
export function useRefreshing(reload: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const onRefresh = useCallback(async () => {
    setIsRefreshing(true)
    let timer
    const endOfPatience = new Promise(resolve => {
      timer = setTimeout(resolve, LONGEST_WAIT)
    })
    await Promise.race([reload().catch(() => undefined), endOfPatience])
    clearTimeout(timer)
    setIsRefreshing(false)
  }, [reload])
  return { isRefreshing, onRefresh }
}
