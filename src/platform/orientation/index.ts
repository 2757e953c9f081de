import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'
import { Dimensions } from 'react-native'

import { createOrientation } from './createOrientation'

/**
 * The library goes by the window without the system's bars, which is wider than high on an unfolded phone that is held
 * upright, and on half a screen.
 */
export const orientation = createOrientation({
  isUpright() {
    const { width, height } = Dimensions.get('screen')
    return height >= width
  },
  onTurn: listener => Dimensions.addEventListener('change', listener),
  lockToPortrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
  unlock: unlockAsync,
})
