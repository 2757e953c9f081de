import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

interface FormSubmit<Values> {
  successMessage?: string
  errorMessage?: string
  /** Starts the requests. One that ends with nothing, or with false, has failed. */
  actions: (values: Values) => readonly Promise<unknown>[]
}

/** For forms that are saved by several requests at once: waits for all of them, and tells what came of it in one toast. */
export function useFormSubmit<Values>({ successMessage, errorMessage, actions }: FormSubmit<Values>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()

  /** Answers whether all has been done. */
  const onSubmit = async (values: Values): Promise<boolean> => {
    tellFailure.takeBack()
    const start = async () => Promise.allSettled(actions(values))
    const outcomes = await start().catch(reason => [{ status: 'rejected' as const, reason }])
    for (const outcome of outcomes) {
      if (outcome.status === 'rejected')
        ErrorLogger.trackError(outcome.reason, { hint: 'A form could not be saved' })
    }
    const isDone = outcomes.every(outcome => outcome.status === 'fulfilled' && outcome.value)
    if (isDone) showToast(successMessage ?? t('common.sucess'), 'success')
    else tellFailure(errorMessage)
    return isDone
  }
  return { onSubmit, onError: () => tellFailure() }
}
