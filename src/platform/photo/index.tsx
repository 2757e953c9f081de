import { Image } from 'expo-image'

import type { PhotoComponent, PhotoProps } from './types'

const ImagePhoto = ({ uri, label = '', borderRadius, onError }: PhotoProps) => (
  <Image
    accessibilityLabel={label}
    source={{ uri }}
    recyclingKey={uri} // lists use their rows again: nobody's face may stay beside the next name
    onError={onError}
    style={{ flex: 1, borderRadius }}
  />
)
export const Photo = ImagePhoto satisfies PhotoComponent
