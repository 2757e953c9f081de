import { useTranslation } from '@/core/i18n'
import { BlankSlate, type BlankSlateProps } from './BlankSlate'

interface LoadFailureProps {
  icon?: BlankSlateProps['icon']
  onRetry: () => void
}

/** Stands where nothing could be had: an empty list would say that there is nothing. */
export function LoadFailure({ icon = 'folder-open', onRetry }: LoadFailureProps) {
  const { t } = useTranslation()
  return (
    <BlankSlate
      icon={icon}
      title={t('screens.error.something_went_wrong')}
      description={t('screens.error.please_try_again')}
      ctaTitle={t('screens.error.try_again')}
      onPressCTA={() => onRetry()} // some take variables, for which the press itself would pass
    />
  )
}
