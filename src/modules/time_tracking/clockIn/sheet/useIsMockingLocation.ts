import { useEffect, useState } from 'react'

import { getFastStorageItem, setFastStorageItem } from '@/core/storage'
import { location } from '@/platform/location'

const CAUGHT_BEFORE = 'mock_location_detected'

/**
 * Whether another app makes the position up. Whoever did that last time waits for the answer; everybody else goes
 * on meanwhile.
 */
export function useIsMockingLocation() {
  const [state, setState] = useState(() => {
    const wasCaught = getFastStorageItem(CAUGHT_BEFORE) ?? false
    return { isMocking: wasCaught, isLoading: wasCaught }
  })

  useEffect(() => {
    let isGone = false
    const take = (isMocking: boolean) => {
      if (isGone) return
      setState({ isMocking, isLoading: false })
      setFastStorageItem(CAUGHT_BEFORE, isMocking)
    }
    location.isSimulated().then(take, () => take(false)) // a device that can't tell accuses nobody
    return () => {
      isGone = true
    }
  }, [])

  return state
}
