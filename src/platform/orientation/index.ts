import * as ScreenOrientation from 'expo-screen-orientation'

import type { Orientation, OrientationName } from './types'

const { LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = ScreenOrientation.Orientation

const toName = (orientation: ScreenOrientation.Orientation): OrientationName =>
  orientation === LANDSCAPE_LEFT || orientation === LANDSCAPE_RIGHT ? 'landscape' : 'portrait'

export const orientation: Orientation = {
  getCurrent: async () => toName(await ScreenOrientation.getOrientationAsync()),
  onChange(listener) {
    const subscription = ScreenOrientation.addOrientationChangeListener(event =>
      listener(toName(event.orientationInfo.orientation)),
    )
    return () => subscription.remove()
  },
  lockToPortrait: () => ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP),
  unlock: () => ScreenOrientation.unlockAsync(),
}
