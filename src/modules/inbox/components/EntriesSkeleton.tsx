import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

/** Entries that are still loading, of either list. */
export function EntriesSkeleton() {
  return (
    <Card>
      <Pulse from={1} to={0.75}>
        {(['60%', '75%', '45%', '65%', '70%'] as const).map((width, index) => (
          <View key={width}>
            {index > 0 && <Separator />}
            <View style={styles.entry}>
              <View style={[styles.block, styles.badge]} />
              <View style={[styles.block, styles.title, { width }]} />
              <View style={[styles.block, styles.line]} />
            </View>
          </View>
        ))}
      </Pulse>
    </Card>
  )
}

const styles = StyleSheet.create({
  entry: { gap: dimensions.s12, padding: dimensions.s16 },
  block: { borderRadius: borderRadius.abs04, backgroundColor: colors.grey400 },
  badge: { width: dimensions.s32, height: dimensions.s32, borderRadius: borderRadius.abs012 },
  title: { height: dimensions.s20 },
  line: { width: '35%', height: dimensions.s12 },
})
