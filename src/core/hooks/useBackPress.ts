import { useEffect } from 'react'

import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * While it `isMine`, a press on the device's back button does this, and nothing else hears of it. Whoever listens last is
 * asked first: what can't use the press yet listens all the same, and passes it on (`isWaiting`).
 */
export function useBackPress(isMine: boolean, onPress: () => void, isWaiting = false): void {
  const handlePress = useEffectEvent(() => {
    if (!isWaiting) onPress()
    return !isWaiting
  })
  useEffect(() => (isMine ? hardwareBack.addListener(() => handlePress()) : undefined), [isMine])
}
