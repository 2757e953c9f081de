import { pause } from '@/core/network'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useReturnToApp } from './useReturnToApp'

/** What has failed is tried again when somebody comes back to the app, unless its screen has just done so. */
export function useRetryOnReturn(hasFailed: boolean, retry: () => unknown): void {
  const retryFailed = useEffectEvent(() => hasFailed && retry())
  useReturnToApp(() => pause(0).then(() => void retryFailed()), hasFailed)
}
