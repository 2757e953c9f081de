/*
 * Draws a widget's title as a semibold header, in the font size that belongs to its weight.
 */
import { memo } from 'react'

import { TextComponent } from '@/orlim/atoms/TextComponent'

import type { WidgetWeight } from '../../descriptors'

export const FONT_SIZES = { highest: '18', high: '18', medium: '18', low: '16', lowest: '16' } as const

interface WidgetTitleProps {
  content: string
  widgetWeight?: WidgetWeight
}

/**
 * Both props are strings, so memo skips a render when text and weight are unchanged.
 */
export const WidgetTitle = memo(function WidgetTitle({ content, widgetWeight = 'medium' }: WidgetTitleProps) {
  return (
    <TextComponent accessibilityRole="header" fontSize={FONT_SIZES[widgetWeight]} fontWeight="semibold">
      {content}
    </TextComponent>
  )
})
