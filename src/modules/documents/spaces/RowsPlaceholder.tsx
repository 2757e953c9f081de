/*
 * Shows skeleton rows that start with an icon, inset by the screen's horizontal spacing; callers
 * may set only rows and hasSubtitle.
 */
import { View } from 'react-native'

import { screenDimens } from '@/orlim/foundations/tokens'
import { ListSkeleton, type ListSkeletonProps } from '@/orlim/molecules/ListSkeleton'

export const RowsPlaceholder = (skeleton: Pick<ListSkeletonProps, 'rows' | 'hasSubtitle'>) => (
  <View style={{ paddingHorizontal: screenDimens.horizontalSpacing }}>
    <ListSkeleton start="icon" {...skeleton} />
  </View>
)
