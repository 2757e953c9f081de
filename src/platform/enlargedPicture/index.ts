import type { ImageStyle } from 'react-native'

/**
 * Lays a picture over its parent, so that there is more to see once somebody enlarges it. Android reads a picture only as
 * finely as its view is large: this one is twice as large, and scaled back. Whole pictures are no way, as Android closes
 * an app that draws one of more than 100 MB.
 */
export const enlargedPictureStyle: ImageStyle = {
  position: 'absolute',
  top: '-50%',
  left: '-50%',
  width: '200%',
  height: '200%',
  transform: [{ scale: 0.5 }],
}
