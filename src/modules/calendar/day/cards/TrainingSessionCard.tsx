/*
 * Draws one training session from its cached calendar event, with the texts that normalizeTraining
 * makes of it, and stays away while the record is incomplete or yields no session.
 */
import { useFragment } from '@apollo/client/react'
import { memo } from 'react'

import { useTranslation } from '@/core/i18n'
import { TrainingCardDataFragmentDoc } from '@/data/graphql/generated/fragments/TrainingCardData'
import { HorizontalCard } from '@/orlim/cards/HorizontalCard'

import { normalizeTraining } from '../../records/events'
import { IconTile } from './IconTile'

interface TrainingSessionCardProps {
  id: string
  onPress?: (session: { id: string; trainingId: number; trainingSessionId: number }) => void
}

/**
 * Made once outside the component, as it depends on no prop; each render reuses the same element.
 */
const right = <IconTile icon="performance_management" color="indigo800" background="indigo200" size="large" />

export const TrainingSessionCard = memo(function TrainingSessionCard({
  id,
  onPress,
}: TrainingSessionCardProps) {
  useTranslation() // the clock of another language is another one
  const { data, complete } = useFragment({
    fragment: TrainingCardDataFragmentDoc,
    from: `CalendarCalendarEvent:${id}`,
  })
  const session = complete ? normalizeTraining(data) : undefined
  if (!session) return null
  const { title, subtitle, trainingId, trainingSessionId } = session
  // The card can be pressed only with both a handler and a training id, since the detail page
  // cannot be opened without that id.
  return (
    <HorizontalCard
      id={id}
      title={title}
      subtitle={subtitle}
      right={right}
      onPress={onPress && trainingId ? () => onPress({ id, trainingId, trainingSessionId }) : undefined}
    />
  )
})
