/*
 * Puts a dot before the glyph badge while a notification is unread, with a bell unless another
 * icon is given.
 */
import { StyleSheet, View } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'

import { GlyphBadge } from '../components/GlyphBadge'

interface NotificationBadgeProps {
  read: boolean
  icon?: GlyphName
}

/**
 * The dot is left out once read, not made invisible, so the badge moves to the start of the row.
 */
export const NotificationBadge = ({ read, icon = 'bell' }: NotificationBadgeProps) => (
  <View style={styles.row}>
    {!read && <View testID="unread-dot" style={styles.dot} />}
    <GlyphBadge icon={icon} />
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  dot: {
    width: dimensions.s8,
    height: dimensions.s8,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical1000,
  },
})
