import { env } from '@/core/config'
import { deviceConsole } from '@/core/logging'
import { updates } from '@/platform/updates'

/** Downloads a newer version of the scripts when there is one. It runs from the next start on. */
export async function setupUpdates(): Promise<void> {
  if (env().debug) return
  try {
    if (await updates.isUpdateAvailable()) await updates.download()
  } catch (error) {
    deviceConsole.error('Error setting up updates', String(error))
  }
}
