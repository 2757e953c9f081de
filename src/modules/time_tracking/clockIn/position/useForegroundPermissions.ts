import { useCallback, useEffect, useState } from 'react'

import {
  getForegroundPermission,
  type LocationPermissionResponse,
  requestForegroundPermission,
} from '@/core/permissions'

/** Whether the app may know where the phone is; null until that has been read, and while the system asks somebody. */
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
    setPermission(null) // Android puts its question in front of the app, which reads as a return once it is answered
    const answer = await requestForegroundPermission()
    setPermission(answer)
    return answer
  }, [])

  return { permission, requestPermission }
}
