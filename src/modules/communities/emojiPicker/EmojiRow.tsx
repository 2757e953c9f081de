import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { drawEmoji, type EmojiEntry } from '../records/emojis/emojis'
import { EMOJI_COLUMNS } from './sections'

interface EmojiRowProps {
  emojis: readonly EmojiEntry[]
  onPress: (identifier: string) => void
}

export const EmojiRow = memo(function EmojiRow({ emojis, onPress }: EmojiRowProps) {
  const missing = EMOJI_COLUMNS - emojis.length
  return (
    <View style={styles.row}>
      {emojis.map(emoji => (
        <Touchable key={emoji.identifier} style={styles.cell} onPress={() => onPress(emoji.identifier)}>
          <TextComponent adjustsFontSizeToFit allowFontScaling={false} numberOfLines={1} style={styles.glyph}>
            {drawEmoji(emoji)}
          </TextComponent>
        </Touchable>
      ))}
      {/* A category's last row keeps to the columns of the others. */}
      {Array.from({ length: missing }, (_, index) => (
        <View key={index} style={styles.cell} />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  cell: { alignItems: 'center', justifyContent: 'center', width: dimensions.s44, height: dimensions.s48 },
  // Lower than its cell: a line that is a pixel too high would shrink to a speck on Android.
  glyph: { fontSize: 36, lineHeight: dimensions.s44 },
})
