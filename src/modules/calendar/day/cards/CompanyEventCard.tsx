/*
 * Draws one company event from its cached record, found by id, and follows that record when it
 * changes.
 */
import { useFragment } from '@apollo/client/react'
import { memo } from 'react'

import { CompanyEventCardDataFragmentDoc } from '@/data/graphql/generated/fragments/CompanyEventCardData'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { HorizontalCard } from '@/orlim/cards/HorizontalCard'

import { normalizeCompanyEvent } from '../../records/events'

interface CompanyEventCardProps {
  id: string
  onPress?: (event: { id: string; postId: number }) => void
}

export const CompanyEventCard = memo(function CompanyEventCard({ id, onPress }: CompanyEventCardProps) {
  const { data, complete } = useFragment({
    fragment: CompanyEventCardDataFragmentDoc,
    from: `CalendarCalendarEvent:${id}`,
  })
  // A record that lacks a field of the fragment is not complete; the card then stays away instead
  // of showing half its text.
  const event = complete ? normalizeCompanyEvent(data) : undefined
  if (!event) return null
  // A press hands on the post's id as well, because the page it leads to belongs to the post.
  return (
    <HorizontalCard
      id={id}
      title={event.title}
      subtitle={event.subtitle}
      right={<DayIcon date={event.startsAt} size="medium_with_borders" />}
      onPress={onPress && (() => onPress({ id, postId: event.post.id }))}
    />
  )
})
