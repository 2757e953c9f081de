import { Dimensions } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'

const { width, height } = Dimensions.get('screen')

/** As the phone is held upright: opened on its side, the app turns a moment later. */
export const screenWidth = Math.min(width, height)

/**
 * How high the app is, the device's bars included. That changes when a phone is turned, unfolded or shared with another
 * app, and not when the keyboard comes.
 */
export const useScreenHeight = () => useSafeAreaFrame().height
