/*
 * Shows the chosen policy period as a single row, worded as the current or a previous policy with
 * the day it began. Pressing the row changes nothing by itself, it only tells the owner that
 * another period is to be picked.
 */
import { useTranslation } from '@/core/i18n'
import type { PolicyTimelineItem } from '@/data/stores/timeoff'
import { Card } from '@/orlim/atoms/Card'
import { ListRow } from '@/orlim/molecules/ListRow'

interface SelectedPolicyTimelineItemProps {
  timelineItem: PolicyTimelineItem
  isSelectedItemCurrent: boolean
  setSelectingTimelineItem: (isSelecting: boolean) => void
}

/** Whose allowances are shown: somebody's policy may have changed over time. */
export function SelectedPolicyTimelineItem({
  timelineItem,
  isSelectedItemCurrent,
  setSelectingTimelineItem,
}: SelectedPolicyTimelineItemProps) {
  const { t } = useTranslation()
  const policy = t(
    isSelectedItemCurrent
      ? 'screens.timeoff_list.policy_assignments.current_policy'
      : 'screens.timeoff_list.policy_assignments.previous_policy',
  )
  // A line may otherwise break after a hyphen. The word joiner, which has no width, is set on both
  // sides of each one, so 2026-01-01 moves to the second line whole.
  const date = timelineItem.start_at.replaceAll('-', '\u2060-\u2060') // no line ends within it
  const since = t('screens.timeoff_list.policy_assignments.from_policy', { date })
  return (
    <Card>
      <ListRow
        title={`${policy} ${since}`}
        titleProps={{ fontSize: '14', fontWeight: 'bold', numberOfLines: 2 }}
        hasArrow
        onPress={() => setSelectingTimelineItem(true)}
      />
    </Card>
  )
}
