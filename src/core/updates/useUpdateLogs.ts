/*
 * Turns the state of the updates hook into analytics events, one effect per outcome; each runs on
 * mount and again when a value it lists changes.
 */
import { useEffect } from 'react'

import { log } from '@/core/analytics'
import { updates } from '@/platform/updates'

/** Tells analytics what becomes of updates, for as long as the app runs. */
export function useUpdateLogs(): void {
  const { isDownloading, isUpdateAvailable, downloadError, downloadedManifest } = updates.useUpdatesState()

  useEffect(() => {
    if (isUpdateAvailable && downloadedManifest) log('download finished', { ...downloadedManifest })
  }, [isUpdateAvailable, downloadedManifest])

  useEffect(() => {
    if (!isDownloading && !isUpdateAvailable) log('no updates found')
  }, [isDownloading, isUpdateAvailable])

  // An error is held back while a download is still running.
  useEffect(() => {
    if (!isDownloading && downloadError) log('error updating', { message: downloadError.message })
  }, [isDownloading, downloadError])
}
