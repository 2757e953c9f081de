import { useTranslation } from '@/core/i18n'
import { useIsInFront } from '@/core/navigation'

import { useToast } from './ToastProvider'

/**
 * Tells that a change has failed, in the platform's own words where it has some. "An error has occurred" is enough only for
 * whoever still sees what it is about: others have left the form, and believe that all is saved.
 */
export function useFailureToast() {
  const { t } = useTranslation()
  const showToast = useToast()
  const isInFront = useIsInFront()

  return (words?: string) => {
    if (words || isInFront()) showToast(words || t('common.error'), 'error')
    else showToast(t('common.not_saved_yet'), 'warning')
  }
}
