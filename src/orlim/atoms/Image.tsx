import { Image as PlatformImage, type ImageProps } from 'expo-image'
import { memo } from 'react'

/**
 * A picture: `source`, `style`, `contentFit`, … go on as they are. Without a label it is decoration: browsers are
 * silent about it when the label is there and empty.
 */
export const Image = memo(function Image({ accessibilityLabel = '', ...props }: ImageProps) {
  return <PlatformImage accessibilityLabel={accessibilityLabel} {...props} />
})
