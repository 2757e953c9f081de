import { refreshApp } from '@/core/config'
import { ErrorLogger } from '@/core/logging'
import { resetCache } from '@/data/graphql'
import { endSession, resumeSession } from '@/data/http'
import { clearResponseCache } from '@/data/rest'

/**
 * Begins the app anew with nothing of what it knew: for a change that all answers depend on. Those that are still on
 * their way are of before, and don't count any more.
 */
export async function beginAnew(restart = refreshApp): Promise<void> {
  endSession()
  const steps = await Promise.allSettled([resetCache(), clearResponseCache()])
  for (const step of steps) {
    if (step.status === 'rejected') ErrorLogger.trackError(step.reason, { hint: 'Forgetting what was known' })
  }
  try {
    await restart() // also with something left: the screens of before must go
  } catch (error) {
    resumeSession()
    throw error
  }
}
