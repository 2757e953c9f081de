import { memo } from 'react'
import { View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'

import { getSliderItemHeight } from './SliderItemCard'
import { SMALL_WIDGET_WIDTH } from './widgetWidths'

export const SliderItemCardSkeleton = memo(function SliderItemCardSkeleton({
  expanded = false,
}: {
  expanded?: boolean
}) {
  return (
    <View style={{ overflow: 'hidden', width: SMALL_WIDGET_WIDTH, borderRadius: 20 }}>
      <Skeleton shape="rect" height={getSliderItemHeight(expanded)} />
    </View>
  )
})

export const HorizontalCardSkeleton = memo(function HorizontalCardSkeleton() {
  return <Skeleton shape="rect" height={84} />
})
