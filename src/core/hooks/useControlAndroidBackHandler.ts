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
 * Decides what the back button does on a screen. Switched off on the inner screens, which all lie under "/", it
 * keeps the press to itself: a sheet does that while it is open.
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

  // Listens anew only when its part changes: the sheet that opened last must stay the first to be asked.
  useEffect(() => hardwareBack.addListener(() => handlePress()), [isActive])
}
