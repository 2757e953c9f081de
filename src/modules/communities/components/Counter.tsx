/*
 * Draws an icon with a short text beside it. The text comes ready-made and needn't hold a number:
 * EventDetails passes a date and a place, Footer the count of comments in words.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon, type TokenIconSize } from '@/orlim/icons/TokenIcon'

interface CounterProps {
  text: string
  icon: GlyphName
  iconSize: TokenIconSize
}

export const Counter = memo(function Counter({ text, icon, iconSize }: CounterProps) {
  return (
    <View style={styles.row}>
      <TokenIcon name={icon} size={iconSize} color="grey600" />
      <TextComponent fontWeight="medium" color="grey800" style={styles.text}>
        {text}
      </TextComponent>
    </View>
  )
})

/**
 * React Native doesn't shrink a text in a row by itself; flexShrink lets a long one wrap instead
 * of running out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  text: { flexShrink: 1 },
})
