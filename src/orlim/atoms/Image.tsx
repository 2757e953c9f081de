import { Image as PlatformImage, type ImageProps } from 'expo-image'
import { memo } from 'react'

/** A picture: `source`, `style`, `contentFit`, … go on as they are. */
export const Image = memo(function Image(props: ImageProps) {
  return <PlatformImage {...props} />
})
