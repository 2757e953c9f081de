/*
 * Placeholders for cards that are still loading. The slider one takes width and height from the
 * same helpers as its card, 115 high or 135 when expanded, so a change there reaches both.
 */
import { memo } from 'react'
import { View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'

import { getSliderItemHeight } from './SliderItemCard'
import { useSmallWidgetWidth } from './widgetWidths'

export const SliderItemCardSkeleton = memo(function SliderItemCardSkeleton({
  expanded = false,
}: {
  expanded?: boolean
}) {
  // The clipping outer view rounds the corners of the rectangular skeleton.
  return (
    <View style={{ overflow: 'hidden', width: useSmallWidgetWidth(), borderRadius: 20 }}>
      <Skeleton shape="rect" height={getSliderItemHeight(expanded)} />
    </View>
  )
})

export const HorizontalCardSkeleton = memo(function HorizontalCardSkeleton() {
  return <Skeleton shape="rect" height={84} />
})
