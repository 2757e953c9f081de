/*
 * Draws a tinted box with an optional icon at the start and up to two texts in italics beside it,
 * the title above the description. It takes no presses and keeps no state.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface SuggestionBoxProps {
  /**
   * An empty text counts as none. The `!!` turns it into `false`, because React Native doesn't
   * accept a bare string, even an empty one, directly inside a `View`.
   */
  title?: string
  description?: string
  icon?: GlyphName
}

/** A hint beside what somebody is asked to do: there is an easier way. */
export const SuggestionBox = ({ title, description, icon }: SuggestionBoxProps) => (
  <View style={styles.box}>
    {icon && (
      <View style={styles.icon}>
        <TokenIcon name={icon} size="s24" color="white" />
      </View>
    )}
    <View style={styles.texts}>
      {!!title && (
        <TextComponent fontWeight="semibold" style={styles.italic}>
          {title}
        </TextComponent>
      )}
      {!!description && (
        <TextComponent color="grey800" style={styles.italic}>
          {description}
        </TextComponent>
      )}
    </View>
  </View>
)

/**
 * `texts` takes the width that the icon leaves, so a long description wraps beside the icon
 * instead of running out of the box. With neither icon nor texts, the padded box still shows.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    padding: dimensions.s12,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.darker080,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s40,
    height: dimensions.s40,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey800,
  },
  texts: { flex: 1 },
  italic: { fontStyle: 'italic' },
})
