import { useEffect } from 'react'

import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** While it is `isMine`, a press on the device's back button does this, and nothing else hears of it. */
export function useBackPress(isMine: boolean, onPress: () => void): void {
  const handlePress = useEffectEvent(() => {
    onPress()
    return true
  })
  useEffect(() => (isMine ? hardwareBack.addListener(() => handlePress()) : undefined), [isMine])
}
