import { type ImageStyle, StyleSheet } from 'react-native'

/** A browser always has the whole picture at hand. */
export const enlargedPictureStyle: ImageStyle = StyleSheet.absoluteFill
