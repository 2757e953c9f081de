import { useSyncExternalStore } from 'react'
import { Dimensions } from 'react-native'

import { getPageHeight } from '../pageHeight'

/** The device that a page runs on is its window: by the screen around it, a tall sheet would stick out at the top. */
export const screenWidth = Dimensions.get('window').width

function onResize(listener: () => void) {
  window.addEventListener('resize', listener)
  return () => window.removeEventListener('resize', listener)
}

export const useScreenHeight = () => useSyncExternalStore(onResize, getPageHeight)
