import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { useToast } from '@/orlim/organisms/ToastProvider'

/** Runs what a press starts, knows while it runs, and tells when it has failed. `run` answers whether it went well. */
export function useTask() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [isRunning, setIsRunning] = useState(false)

  const run = async (task: () => Promise<unknown>): Promise<boolean> => {
    setIsRunning(true)
    try {
      await task()
      return true
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'Changing how somebody is notified' })
      showToast(t('common.error'), 'error')
      return false
    } finally {
      setIsRunning(false)
    }
  }
  return { isRunning, run }
}
