import { useEffect, useState } from 'react'

import { orientation } from '@/platform/orientation'

/** How the device is held. An open keyboard, which makes the window wider than high, changes nothing. */
export function useIsPortrait(): boolean {
  const [isPortrait, setIsPortrait] = useState(true)
  useEffect(() => {
    let isShown = true
    void orientation.getCurrent().then(current => isShown && setIsPortrait(current === 'portrait'))
    const stop = orientation.onChange(current => setIsPortrait(current === 'portrait'))
    return () => {
      isShown = false
      stop()
    }
  }, [])
  return isPortrait
}
