import { type StyleProp, View, type ViewStyle } from 'react-native'

import { lateComponent } from '@/core/hooks'
import type { FontWeightName } from '@/orlim/foundations/classicTheme'

import { DrawingBoundary } from './DrawingBoundary'

/** Reading HTML takes a parser and a style engine: they come with the first text. */
const RichText = lateComponent(() => import('./richText/RichText'))
const CompactText = lateComponent(() => import('./richText/CompactText'))

/** For what shows a preview as soon as it has come: everything below would move when the text follows. */
export const preloadPreview = () => CompactText.preload()

/** For a screen that shows such texts, folded ones and comments included: it comes together with their drawing. */
export async function withTexts<Screen>(screen: Promise<Screen>): Promise<Screen> {
  await Promise.all([screen, RichText.preload(), preloadPreview()])
  return screen
}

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
    <DrawingBoundary
      hint="A formatted text could not be drawn"
      subject={description}
      fallback={
        <CompactText
          html={description.replace(/<[^<>]*>?/g, ' ')}
          baseFontWeight={baseFontWeight}
          numberOfLines={compact ? numberOfLines : null}
        />
      }
    >
      {compact ? (
        <CompactText html={description} baseFontWeight={baseFontWeight} numberOfLines={numberOfLines} />
      ) : (
        <RichText html={description} baseFontWeight={baseFontWeight} />
      )}
    </DrawingBoundary>
  </View>
)
