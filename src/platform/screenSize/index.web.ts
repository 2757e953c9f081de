import { Dimensions } from 'react-native'

/**
 * The device that a page runs on is its window: by the screen around it, a tall sheet would stick out at the top. Read
 * once, because a keyboard makes the window smaller.
 */
const { width, height } = Dimensions.get('window')

export const screenWidth = width
export const useScreenHeight = () => height
