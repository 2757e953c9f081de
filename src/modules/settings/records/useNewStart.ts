import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { haveChangesArrived } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { loadingStore } from '@/orlim/stores/loadingStore'

/**
 * For a change that begins the app anew: nothing can be pressed meanwhile. What was saved just before gets through first;
 * otherwise people stay, and are told.
 */
export function useNewStart() {
  const { t } = useTranslation()
  const showToast = useToast()

  return async (hint: string, change: () => Promise<void>) => {
    loadingStore().setLoading(true) // until the new start has replaced the app
    try {
      if (await haveChangesArrived()) return await change()
      showToast(t('common.not_saved_yet'), 'warning')
    } catch (error) {
      ErrorLogger.trackError(error, { hint })
      showToast(t('common.error'), 'error')
    }
    loadingStore().setLoading(false)
  }
}
