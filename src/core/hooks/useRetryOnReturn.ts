import { useEffect, useState } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { useReturnToApp } from './useReturnToApp'

/** What has failed is tried again when somebody comes back to the app, unless its screen has just done so. */
export function useRetryOnReturn(hasFailed: boolean, retry: () => unknown): void {
  const [lastReturn, setLastReturn] = useState<object>()
  useReturnToApp(() => setLastReturn({}), hasFailed)
  const retryFailed = useEffectEvent(() => hasFailed && retry())
  useEffect(() => {
    if (lastReturn) retryFailed()
  }, [lastReturn])
}
