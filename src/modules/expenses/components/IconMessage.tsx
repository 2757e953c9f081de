/*
 * Centres an icon, an optional title and a text in the room its parent gives it.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface IconMessageProps {
  icon: GlyphName
  /**
   * An empty title counts as none. The double negation below matters: a bare empty string would be
   * rendered as text outside a text component, which React Native doesn't allow.
   */
  title?: string
  text: string
}

/** Stands where there is nothing to list. */
export const IconMessage = ({ icon, title, text }: IconMessageProps) => (
  <View style={styles.message}>
    <TokenIcon name={icon} size="s40" color="grey600" />
    {!!title && (
      <TextComponent fontSize="16" fontWeight="semibold" textAlign="center">
        {title}
      </TextComponent>
    )}
    <TextComponent color="grey800" textAlign="center">
      {text}
    </TextComponent>
  </View>
)

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: dimensions.s8 },
})
