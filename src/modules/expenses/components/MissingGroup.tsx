import { useTranslation } from '@/core/i18n'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { IconMessage } from './IconMessage'

interface MissingGroupProps {
  /** The platform has said nothing; otherwise it has said that there is no such group. */
  hasFailed: boolean
  onRetry: () => unknown
}

/** In place of a group that can't be shown. */
export function MissingGroup({ hasFailed, onRetry }: MissingGroupProps) {
  const { t } = useTranslation()
  if (hasFailed) return <LoadFailure onRetry={onRetry} />
  return <IconMessage icon="folder" text={t('screens.expenses_group.detail.not_found')} />
}
