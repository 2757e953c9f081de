import { updates } from '@/platform/updates'

/** Starts the app's scripts again, so that everything is built anew from the environment and storage of now. */
export function refreshApp(): Promise<void> {
  return updates.reload()
}
