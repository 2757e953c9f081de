/*
 * Shows a break as an icon with its name and duration, followed by its time range when
 * getBreakTimes yields one.
 */
import { useTranslation } from '@/core/i18n'
import type { PlannedBreak } from '@/data/stores/planning'

import { getBreakTimes } from '../components/getBreakTimes'
import { Details, Dot, IconText } from '../components/IconText'

interface PlannedBreakItemProps {
  plannedBreak: PlannedBreak
  timezone: string
}

/** A break on a line of its own. */
export function PlannedBreakItem({ plannedBreak, timezone }: PlannedBreakItemProps) {
  const { t } = useTranslation()
  const { range, duration } = getBreakTimes(plannedBreak, timezone)
  // Without a duration this stays falsy, and filter(Boolean) below drops it, so that the name
  // stands there without a trailing space.
  const length = duration && t('screens.shifts.breaks.duration', { duration })
  return (
    <Details>
      <IconText icon="coffee">
        {[plannedBreak.breakConfigurationName, length].filter(Boolean).join(' ')}
      </IconText>
      {range && (
        <>
          <Dot />
          <IconText icon="lock-locked">{`${range.from} - ${range.to}`}</IconText>
        </>
      )}
    </Details>
  )
}
