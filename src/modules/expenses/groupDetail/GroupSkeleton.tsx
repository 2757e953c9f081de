import { StyleSheet, View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'

/** A group that is still loading: its name, what it comes to, what is in it. */
export const GroupSkeleton = () => (
  <View aria-busy style={styles.group}>
    <View style={styles.name}>
      <Skeleton shape="rect" height={dimensions.s24} />
    </View>
    <Skeleton shape="rect" height={TOTALS_HEIGHT} />
    <ListSkeleton hasSubtitle rows={3} />
  </View>
)

const TOTALS_HEIGHT = 160

const styles = StyleSheet.create({
  group: {
    gap: dimensions.s16,
    paddingTop: dimensions.s20,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
  name: { width: '60%' },
})
