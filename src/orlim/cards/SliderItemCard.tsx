import { memo, type ReactNode } from 'react'

import { longestWord } from '@/core/text'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { typographies } from '@/orlim/foundations/classicTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'

import { PressableFace } from './PressableFace'
import { useSmallWidgetWidth } from './widgetWidths'

export const getSliderItemHeight = (isExpanded: boolean) => (isExpanded ? 135 : 115)

interface SliderItemCardProps {
  count: number
  text: string
  top: ReactNode
  onPress?: () => void
  expanded?: boolean
}

/** So many letters have room side by side; longer words are written smaller. */
const LETTERS = 12

/** A number to look at: how many are away, have their birthday, … */
export const SliderItemCard = memo(function SliderItemCard({
  count,
  text,
  top,
  onPress,
  expanded = false,
}: SliderItemCardProps) {
  const width = useSmallWidgetWidth()
  return (
    <PressableFace
      radius={cornerRadius.xl + spacing['3xs']}
      style={{ width, minHeight: getSliderItemHeight(expanded) }}
      faceStyle={{ alignItems: 'center', justifyContent: 'space-between', padding: spacing.xs }}
      onPress={onPress}
    >
      {top}
      <TextComponent fontSize="20" fontWeight="semibold" textAlign="center" numberOfLines={3}>
        {count}
      </TextComponent>
      <TextComponent
        fontSize="12"
        fontWeight="semibold"
        textAlign="center"
        style={[
          expanded && { minHeight: 2 * typographies['12'].lineHeight }, // or the numbers of a row would dance
          longestWord(text) > LETTERS && { fontSize: 11 },
        ]}
      >
        {text}
      </TextComponent>
    </PressableFace>
  )
})
