/*
 * Turns a due state into a coloured tag for overdue and due today, and into nothing for any other
 * state or none.
 */
import { useTranslation } from '@/core/i18n'
import { Tag } from '@/orlim/atoms/Tag'

import type { DueState } from '../records/InboxRequestListItemModel'

interface DueStateBadgeProps {
  dueDateState: DueState | undefined
  /** How long it has been due, in words. */
  ago?: string
}

/** What is due later needs no mark. */
export function DueStateBadge({ dueDateState, ago }: DueStateBadgeProps) {
  const { t } = useTranslation()
  const look = { color: 'grey1000', fontSize: '14', fontWeight: 'medium' } as const
  if (dueDateState === 'overdue') {
    // A missing or empty ago is filtered out, so the label stands alone without a trailing space.
    const content = [t('screens.inbox.due_date.overdue'), ago].filter(Boolean).join(' ')
    return <Tag {...look} tagColor="radical200" content={content} />
  }
  if (dueDateState === 'due-today') {
    return <Tag {...look} tagColor="champagne200" content={t('screens.inbox.due_date.today')} />
  }
  return null
}
