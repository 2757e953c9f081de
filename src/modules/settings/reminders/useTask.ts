import { useState } from 'react'

import { ErrorLogger } from '@/core/logging'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

/** Runs what a press starts, knows while it runs, and tells when it has failed. `run` answers whether it went well. */
export function useTask() {
  const tellFailure = useFailureToast()
  const [isRunning, setIsRunning] = useState(false)

  const run = async (task: () => Promise<unknown>): Promise<boolean> => {
    setIsRunning(true)
    try {
      await task()
      return true
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'Changing how somebody is notified' })
      tellFailure()
      return false
    } finally {
      setIsRunning(false)
    }
  }
  return { isRunning, run }
}
