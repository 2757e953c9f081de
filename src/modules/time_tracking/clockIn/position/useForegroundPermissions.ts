import { useCallback, useEffect, useState } from 'react'

import {
  getForegroundPermission,
  type LocationPermissionResponse,
  requestForegroundPermission,
} from '@/core/permissions'

/** Whether the app may know where the phone is; null until that has been read. */
export function useForegroundPermissions() {
  const [permission, setPermission] = useState<LocationPermissionResponse | null>(null)

  useEffect(() => {
    let isGone = false
    void getForegroundPermission().then(answer => {
      if (!isGone) setPermission(answer)
    })
    return () => {
      isGone = true
    }
  }, [])

  const requestPermission = useCallback(async () => {
    const answer = await requestForegroundPermission()
    setPermission(answer)
    return answer
  }, [])

  return { permission, requestPermission }
}
