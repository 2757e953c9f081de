import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { getComplaintAbout, getMessage, hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { useSingleRun } from '@/core/hooks'

/** Sends a request and tells what came of it. What was typed stays when the platform refuses it. */
export function useRequestSaving() {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const { isBusy, run } = useSingleRun()

  const save = (send: () => Promise<unknown>, onSaved: () => void) =>
    run(async () => {
      tellFailure.takeBack()
      try {
        if (!hasSucceeded(await send())) throw new Error('Not saved')
        showToast(t('screens.clock_in.overtime_request.success'))
        onSaved()
      } catch (failure) {
        const aboutDate = getComplaintAbout(failure, 'date')
        const complaint = aboutDate && `${t('screens.clock_in.overtime_request.date')} ${aboutDate}`
        log(getMessage(failure) ?? complaint ?? 'Not saved')
        // Only the platform's own words are for people; those of a lost line are for the log.
        const refusal = failure instanceof Error ? undefined : (getMessage(failure) ?? complaint)
        tellFailure(refusal)
      }
    })
  return { isBusy, run, save }
}
