import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { getComplaintAbout, getMessage, hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useSingleRun } from '@/core/hooks'

/** Sends a request and tells what came of it. What was typed stays when the platform refuses it. */
export function useRequestSaving() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { isBusy, run } = useSingleRun()

  const save = (send: () => Promise<unknown>, onSaved: () => void) =>
    run(async () => {
      try {
        if (!hasSucceeded(await send())) throw new Error(t('common.error'))
        showToast(t('screens.clock_in.overtime_request.success'))
        onSaved()
      } catch (failure) {
        const aboutDate = getComplaintAbout(failure, 'date')
        const complaint = aboutDate && `${t('screens.clock_in.overtime_request.date')} ${aboutDate}`
        const message = getMessage(failure) ?? complaint ?? t('common.error')
        void log(message)
        showToast(message, 'error')
      }
    })
  return { isBusy, run, save }
}
