import { Dimensions } from 'react-native'

/** The whole device screen, not the app's window; read once, so that nothing moves when the window changes. */
export const screenSize = Dimensions.get('screen')
