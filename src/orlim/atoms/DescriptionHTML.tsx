import { type StyleProp, View, type ViewStyle } from 'react-native'

import { lateComponent } from '@/core/hooks'
import type { FontWeightName } from '@/orlim/foundations/classicTheme'

/** Reading HTML takes a parser and a style engine: they come with the first text. */
const RichText = lateComponent(() => import('./richText/RichText'))
const CompactText = lateComponent(() => import('./richText/CompactText'))

/** For a preview that somebody may unfold: without it, the text would be gone until its drawing has loaded. */
export const preloadWholeText = () => RichText.preload()

/** For what shows a preview as soon as it has come: everything below would move when the text follows. */
export const preloadPreview = () => CompactText.preload()

interface DescriptionHTMLProps {
  /** HTML from the editors of the web application. */
  description: string
  containerStyle?: StyleProp<ViewStyle>
  baseFontWeight?: FontWeightName
  /** One flowing text, for previews. */
  compact?: boolean
  /** In compact form; `null` shows all lines. */
  numberOfLines?: number | null
}

/** A text that somebody formatted. Mentions of colleagues lead to their profile. */
export const DescriptionHTML = ({
  description,
  containerStyle,
  baseFontWeight = 'regular',
  compact = false,
  numberOfLines = 2,
}: DescriptionHTMLProps) => (
  <View style={containerStyle}>
    {compact ? (
      <CompactText html={description} baseFontWeight={baseFontWeight} numberOfLines={numberOfLines} />
    ) : (
      <RichText html={description} baseFontWeight={baseFontWeight} />
    )}
  </View>
)
