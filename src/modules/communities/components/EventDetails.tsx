/*
 * Lists when and where an event takes place, one Counter below the other.
 */
import { memo } from 'react'
import { View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { Counter } from './Counter'

interface EventDetailsProps {
  /** When it begins, in words. */
  eventOn: string
  /**
   * Missing or empty, it gets no line; an empty string must not be rendered outside a Text.
   */
  location?: string
}

export const EventDetails = memo(function EventDetails({ eventOn, location }: EventDetailsProps) {
  return (
    <View style={{ gap: dimensions.s4 }}>
      <Counter icon="calendar" iconSize="s24" text={eventOn} />
      {!!location && <Counter icon="pin" iconSize="s24" text={location} />}
    </View>
  )
})
