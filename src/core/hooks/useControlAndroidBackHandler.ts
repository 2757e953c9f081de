import { usePathname, useRouter } from 'expo-router'
import { useEffect } from 'react'

import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

interface BackHandling {
  enabled: boolean
  onPressedWhenEnabled?: () => void
  onPressedWhenDisabled?: () => void
}

/**
 * Hears of a press on the back button, and where a page has an address of its own, goes back one address. Switched off, it
 * keeps the press from the inner screens, which all lie under "/".
 */
export function useControlAndroidBackHandler(handling: BackHandling): void {
  const router = useRouter()
  const isInnerScreen = usePathname() === '/'
  const isActive = handling.enabled || !isInnerScreen

  const handlePress = useEffectEvent(() => {
    if (!isActive) {
      handling.onPressedWhenDisabled?.()
      return true
    }
    handling.onPressedWhenEnabled?.()
    if (isInnerScreen) return false
    router.back()
    return true
  })

  // Listens anew only when its part changes: whatever has opened since must stay the first to be asked.
  useEffect(() => hardwareBack.addListener(() => handlePress()), [isActive])
}
