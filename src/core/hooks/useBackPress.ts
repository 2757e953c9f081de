import { useEffect } from 'react'

import { hardwareBack } from '@/platform/hardwareBack'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * While it `isMine`, a press on the device's back button does this, and nothing else hears of it. Whoever listens last is
 * asked first: what can't use the press just now listens all the same, and passes it on by answering false.
 */
export function useBackPress(isMine: boolean, onPress: () => void | false): void {
  const handlePress = useEffectEvent(() => onPress() !== false)
  useEffect(() => (isMine ? hardwareBack.addListener(() => handlePress()) : undefined), [isMine])
}
