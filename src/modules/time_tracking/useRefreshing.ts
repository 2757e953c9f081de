import { useState } from 'react'

/** For a screen that is pulled down: reloads it, and says for how long. */
export function useRefreshing(reload: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const onRefresh = async () => {
    setIsRefreshing(true)
    await reload()
    setIsRefreshing(false)
  }
  return { isRefreshing, onRefresh }
}
