/*
 * Words what is known of a space as facts for an InfoCard, before it is booked or changed.
 */
import { useTranslation } from '@/core/i18n'

import { InfoCard } from './InfoCard'

interface WorkSpaceInfoCardProps {
  name?: string | null
  description?: string | null
  /**
   * Joined with the area by a comma. If one is missing, the other stands alone; if both are, the
   * text is empty and InfoCard drops the line.
   */
  locationName?: string | null
  workAreaName?: string | null
  startsAt?: string | null
  endsAt?: string | null
  /**
   * Neither null nor 0 gives a line.
   */
  capacity?: number | null
}

/** What somebody is about to book. */
export function WorkSpaceInfoCard({
  name,
  description,
  locationName,
  workAreaName,
  startsAt,
  endsAt,
  capacity,
}: WorkSpaceInfoCardProps) {
  const { t } = useTranslation()
  return (
    <InfoCard
      title={name}
      description={description}
      facts={[
        ['office', [locationName, workAreaName].filter(Boolean).join(', ')],
        ['clock', startsAt && endsAt && t('screens.spaces.bookSpace.openFrom', { startsAt, endsAt })],
        ['user', capacity ? t('screens.spaces.bookSpace.capacity', { count: capacity }) : undefined],
      ]}
    />
  )
}
