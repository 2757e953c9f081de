import { useEffect } from 'react'

import { ErrorLogger } from '@/core/logging'
import { checkReviews } from '@/session/review'
import { checkUpdateIntent } from '@/core/updates'
import { appState } from '@/platform/appState'

/** Looks whether somebody has updated as they were asked to, and whether it is time to ask what they think of the app. */
export function useUsageChecks(isStarted: boolean): void {
  useEffect(() => {
    checkUpdateIntent().catch((error: unknown) =>
      ErrorLogger.trackError(error, { hint: 'Looking whether the app was updated' }),
    )
  }, [])

  // Read, not listened to: nobody is asked in the moment in which they come back to the app.
  const state = appState.getCurrent()
  useEffect(() => {
    if (isStarted) void checkReviews()
  }, [isStarted, state])
}
