/*
 * Puts a title, which screen readers announce as a header, above an explaining text that is left
 * out when there is none.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** What a part of the form is about. */
export const SectionTexts = ({ title, text }: { title: string; text?: string }) => (
  <View style={styles.texts}>
    <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
      {title}
    </TextComponent>
    {!!text && <TextComponent color="grey800">{text}</TextComponent>}
  </View>
)

const styles = StyleSheet.create({ texts: { gap: dimensions.s4 } })
