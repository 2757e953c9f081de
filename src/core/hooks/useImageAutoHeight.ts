import type { ImageLoadEventData } from 'expo-image'
import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

const HEIGHT_WHILE_UNKNOWN = 180

interface HeightLimits {
  maxHeight?: number
  minHeight?: number
}

/** The height at which a picture of full width shows whole, within the limits. For the `Image` of expo-image. @spare */
export function useImageAutoHeight({ maxHeight, minHeight }: HeightLimits = {}) {
  const [ratio, setRatio] = useState(0)
  const [width, setWidth] = useState(0)

  const wholeHeight = width * ratio || HEIGHT_WHILE_UNKNOWN
  const height = Math.max(Math.min(wholeHeight, maxHeight || Infinity), minHeight || 0)

  return {
    height,
    handleImageLoad: ({ source }: Pick<ImageLoadEventData, 'source'>) =>
      setRatio(source.height / source.width),
    handleLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(held => held || nativeEvent.layout.width),
  }
}
