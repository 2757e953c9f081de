/*
 * Draws four grey cards in the rough shape of ShiftCard, to be shown while the shifts are loading.
 * A single Pulse surrounds them all, so that they move in step.
 */
import { StyleSheet, View } from 'react-native'

import { CalendarCard } from '@/orlim/cards/CalendarCard'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

import { Line } from '../components/skeletons/Line'

/** Four cards that are still to come. */
export const Skeleton = () => (
  <Pulse from={1} to={0.75}>
    <View style={styles.cards}>
      {[0, 1, 2, 3].map(card => (
        <CalendarCard key={card}>
          <View style={styles.shift}>
            <Line color="grey400" dashed={false} />
            <View style={styles.texts}>
              <View style={[styles.block, { width: 120 }]} />
              <View style={[styles.block, { width: 88 }]} />
            </View>
          </View>
          <View style={[styles.block, styles.people]} />
        </CalendarCard>
      ))}
    </View>
  </Pulse>
)

/**
 * In the style array people comes after block, so its height of s32 wins over the s12 of block.
 * That is the size of the avatars in ShiftCard, whose row it stands in for.
 */
const styles = StyleSheet.create({
  cards: { gap: dimensions.s16 },
  shift: { flexDirection: 'row', gap: dimensions.s12 },
  texts: { justifyContent: 'center', gap: dimensions.s8 },
  block: { height: dimensions.s12, borderRadius: borderRadius.abs04, backgroundColor: colors.grey200 },
  people: { width: '60%', height: dimensions.s32, marginTop: dimensions.s12 },
})
