/*
 * Draws the two cards that show a bare number, tasks due and colleagues away, each with a fixed
 * tile on top. Both read the day's cached answer by its bounds.
 */
import { memo } from 'react'

import { useTranslation } from '@/core/i18n'
import { SliderItemCard } from '@/orlim/cards/SliderItemCard'

import { type SummaryCardProps, useDaySummary } from './daySummary'
import { IconTile } from './IconTile'

/**
 * Neither tile depends on props, so both are made once and shared by all renders.
 */
const taskTile = <IconTile icon="check-circle-line" color="tangerine1000" background="tangerine200" />
const leaveTile = <IconTile icon="time-off" color="radical1000" background="radical200" />

/** How many of one's tasks are due on the day. */
export const DueTasksCard = memo(function DueTasksCard({ from, to, ...cardProps }: SummaryCardProps) {
  const { t } = useTranslation()
  const count = useDaySummary('dueTasks', { from, to })?.totalCount
  // This covers both a count of 0 and an answer that is not in the cache yet.
  if (!count) return null
  const text = t('screens.calendar.tasks_on_due', { count })
  return <SliderItemCard {...cardProps} count={count} text={text} top={taskTile} />
})

/** How many colleagues are away on the day. */
export const LeavesCard = memo(function LeavesCard({ from, to, ...cardProps }: SummaryCardProps) {
  const { t } = useTranslation()
  const count = useDaySummary('leaves', { from, to })?.totalCount
  // As with the tasks, no number means no card; the label here is the same for any count.
  if (!count) return null
  return (
    <SliderItemCard {...cardProps} count={count} text={t('screens.calendar.out_of_office')} top={leaveTile} />
  )
})
