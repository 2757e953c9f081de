import gt from 'semver/functions/gt'
import valid from 'semver/functions/valid'

import { env } from '@/core/config'
import { appInfo } from '@/platform/appInfo'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'
import { storeVersion } from '@/platform/storeVersion'
import { updates } from '@/platform/updates'

interface LatestVersion {
  needsUpdate: boolean
  /** The app's page in the store. */
  storeUrl: string | null
}

type NeededUpdate =
  | { needsUpdate: false }
  | { needsUpdate: true; type: 'store'; storeUrl: string | null }
  | { needsUpdate: true; type: 'ota' }

/** A version that can't be read is newer than none. */
const isNewer = (version: string | null, than: string | null) =>
  Boolean(valid(version) && valid(than)) && gt(version ?? '', than ?? '')

/** Whether the store has a newer build. */
export async function checkLatestVersion(): Promise<LatestVersion> {
  if (env().debug) return { needsUpdate: false, storeUrl: null }
  const latest = await storeVersion.getLatest()
  return { needsUpdate: isNewer(latest, appInfo.version), storeUrl: buildSettings.PLAY_STORE_URL ?? null }
}

/** What would bring this app up to date. A new build wins: it brings its own scripts. */
export async function checkNeedsUpdate(): Promise<NeededUpdate> {
  if (env().debug) return { needsUpdate: false }
  const { needsUpdate, storeUrl } = await checkLatestVersion()
  if (needsUpdate) return { needsUpdate, storeUrl, type: 'store' }
  return (await updates.isUpdateAvailable()) ? { needsUpdate: true, type: 'ota' } : { needsUpdate: false }
}

/**
 * Brings the app up to date, or leads people to the store. `isAwaited` is asked once all has been downloaded: where nobody
 * waits any more, the app goes on as it is, and the new scripts run from its next start on.
 */
export async function updateOTAOrRedirectToStore(isAwaited: () => Promise<boolean>): Promise<void> {
  const update = await checkNeedsUpdate()
  if (!update.needsUpdate) return
  if (update.type === 'ota') await updates.download()
  if (!(await isAwaited())) return
  if (update.type === 'ota') await updates.reload()
  else if (update.storeUrl) void linking.open(update.storeUrl)
}
