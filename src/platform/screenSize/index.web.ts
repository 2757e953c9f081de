import { Dimensions } from 'react-native'

/** The device that a page runs on is its window: by the screen around it, a tall sheet would stick out at the top. */
export const screenSize = Dimensions.get('window')
