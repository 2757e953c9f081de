/*
 * Frames a widget of a vertical list: has its visit recorded, puts the title above it and wraps
 * the children in a card only when they can be pressed and are no longer loading. Without children
 * nothing is drawn.
 */
import { useMemo } from 'react'
import { View } from 'react-native'

import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { dimensions } from '@/orlim/foundations/baseTheme'

import type { WidgetWeight } from '../../descriptors'
import type { WrapperProps } from './types'
import { useVisitRecord } from './useVisitRecord'
import { WidgetTitle } from './WidgetTitle'

const isLight = (weight: WidgetWeight) => weight === 'low' || weight === 'lowest'

/**
 * The gap between title and body: 'low' gets s16 less s2, 'medium' gets s24 less s2.
 */
const getStyles = (weight: WidgetWeight) => ({
  gap: (isLight(weight) ? dimensions.s16 : dimensions.s24) - dimensions.s2,
})

/** A widget of a vertical list, under its title. */
export function WidgetWrapper({
  widgetIdentifier,
  title,
  weight = 'medium',
  trackVisibility = true,
  loading = false,
  onPress,
  holdsButtons,
  children,
}: WrapperProps) {
  const hasContent = Boolean(children)
  const view = useVisitRecord(widgetIdentifier, { trackVisibility, hasContent })
  const titleText = useMemo(() => title?.(), [title])
  // The hooks have to come before this return, as React needs the same ones in each render.
  if (!hasContent) return null
  return (
    <View ref={view} collapsable={false} style={getStyles(weight)}>
      {titleText && <WidgetTitle content={titleText} widgetWeight={weight} />}
      {onPress && !loading ? (
        <WidgetCard onPress={onPress} holdsButtons={holdsButtons}>
          {children}
        </WidgetCard>
      ) : (
        children
      )}
    </View>
  )
}
