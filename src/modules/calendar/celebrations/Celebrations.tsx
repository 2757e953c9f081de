/*
 * Shows the people who celebrate on one day, with a chip for each kind that has somebody. The
 * chosen kind picks one of the lists from `useCelebrations`, and that list goes to the carousel.
 * The carousel is keyed by the kind, so a change of chip starts again at the first person. With an
 * empty list, a loader, a failure or a message takes its place.
 */
import type { DateTime } from 'luxon'
import { useState } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { HeaderFilters } from '@/orlim/organisms/header/HeaderFilters'

import { Carousel } from './Carousel'
import { type CelebrationKind, useCelebrations } from './useCelebrations'

const { BIRTHDAY, FIRSTDAY, WORKIVERSARY } = CalendarValueObjectsEventTypeEnum

/** In the order of the chips. */
const kinds = [
  { value: BIRTHDAY, labelKey: 'screens.calendar.celebrations.birthday.label' },
  { value: FIRSTDAY, labelKey: 'screens.calendar.celebrations.new_joiner.label' },
  { value: WORKIVERSARY, labelKey: 'screens.calendar.celebrations.anniversary.label' },
] as const

/**
 * The type comes from an address and may be any text. An unknown one becomes undefined, which
 * means everybody.
 */
const toKind = (type: string | undefined): CelebrationKind | undefined =>
  kinds.find(({ value }) => value === type)?.value

interface CelebrationsProps {
  day: DateTime
  /** The kind to begin with. */
  type?: string
  /** Another sheet lies over this one. */
  isCovered: boolean
}

export function Celebrations({ day, type, isCovered }: CelebrationsProps) {
  const { t } = useTranslation()
  const { lists, loading, hasFailed, retry } = useCelebrations(day)
  // Read on the first render only. A later `type` has an effect only if the parent remounts this
  // component, as `CelebrationsBS` does with its key.
  const [activeKind, setActiveKind] = useState(() => toKind(type))
  const chips = kinds
    .filter(({ value }) => lists[value].length > 0)
    .map(({ value, labelKey }) => ({ value, label: t(labelKey) }))
  // The kind may have an empty list, for instance when the address names it: then the message
  // shows, with the other chips still above it.
  const items = lists[activeKind ?? 'all']
  // A second press on the active chip clears it and brings everybody back.
  const handlePressChip = (kind: string) =>
    setActiveKind(current => (current === kind ? undefined : toKind(kind)))

  // Called only when there is nobody to show, so a failure never hides people who are already
  // known. Loading goes before failure when both are set.
  const renderInstead = () => {
    if (loading) return <Loader />
    if (hasFailed) return <LoadFailure onRetry={() => void retry()} />
    return <CenteredMessage content={t('employees_filter.no_results')} />
  }
  return (
    <>
      {chips.length > 0 && (
        <View>
          <HeaderFilters items={chips} activeFilterId={activeKind} onPressItem={handlePressChip} />
        </View>
      )}
      {items.length > 0 ? (
        <Carousel key={activeKind} items={items} isCovered={isCovered} />
      ) : (
        <View style={{ flex: 1 }}>{renderInstead()}</View>
      )}
    </>
  )
}
