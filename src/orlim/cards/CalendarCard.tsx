import { memo, type PropsWithChildren } from 'react'

import { cornerRadius, spacing } from '@/orlim/foundations/tokens'

import { PressableFace } from './PressableFace'

export interface CalendarCardProps<Id extends string | number> {
  id?: Id | null
  onPress?: (id: Id) => void
}

function PlainCalendarCard<Id extends string | number>({
  id,
  onPress,
  children,
}: PropsWithChildren<CalendarCardProps<Id>>) {
  return (
    <PressableFace
      radius={cornerRadius.xl}
      faceStyle={{ alignItems: 'flex-start', padding: spacing.md }}
      onPress={onPress && id ? () => onPress(id) : undefined}
    >
      {children}
    </PressableFace>
  )
}

/** The frame of every event card. It can only be pressed when it knows what it stands for. */
export const CalendarCard = memo(PlainCalendarCard) as typeof PlainCalendarCard
