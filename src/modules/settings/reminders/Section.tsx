/*
 * Stacks a title above whatever children it is given, with an even gap between them. The title has
 * the header role, so screen readers can tell it from the content.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** Notifications of one kind, under what they are about. */
export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <TextComponent accessibilityRole="header" fontSize="12" fontWeight="bold" color="grey800" uppercase>
      {title}
    </TextComponent>
    {children}
  </View>
)

const styles = StyleSheet.create({ section: { gap: dimensions.s12 } })
