import { useTranslation } from '@/core/i18n'
import { BlankSlate } from '@/orlim/molecules/BlankSlate'

/** Stands where nothing could be had: an empty list would say that there is nothing. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation()
  return (
    <BlankSlate
      icon="time-planning"
      title={t('screens.error.something_went_wrong')}
      description={t('screens.error.please_try_again')}
      ctaTitle={t('screens.error.try_again')}
      onPressCTA={onRetry}
    />
  )
}
