/*
 * Lays two single lines of text beside an optional element, inside the calendar card's frame. The
 * text column takes the width that the right side leaves and cuts what is too long; id and press
 * handler pass through to the frame, which decides whether it can be pressed.
 */
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { CalendarCard, type CalendarCardProps } from './CalendarCard'

interface HorizontalCardProps<Id extends string | number> extends CalendarCardProps<Id> {
  title: string
  subtitle: string
  right?: ReactNode
}

function PlainHorizontalCard<Id extends string | number>({
  title,
  subtitle,
  right,
  ...cardProps
}: HorizontalCardProps<Id>) {
  return (
    <CalendarCard {...cardProps}>
      <View style={{ flexDirection: 'row', alignItems: 'center', width: '100%', gap: spacing.sm }}>
        <View style={{ flex: 1, gap: 2 }}>
          <TextComponent fontWeight="semibold" numberOfLines={1}>
            {title}
          </TextComponent>
          <TextComponent fontWeight="medium" color="grey800" numberOfLines={1}>
            {subtitle}
          </TextComponent>
        </View>
        {right}
      </View>
    </CalendarCard>
  )
}

/**
 * `memo` drops the type parameter; the cast brings it back, so `id` and `onPress` must still
 * agree.
 */
export const HorizontalCard = memo(PlainHorizontalCard) as typeof PlainHorizontalCard
