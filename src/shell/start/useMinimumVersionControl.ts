/*
 * Compares nothing itself: the store says whether the version will do, and `check` shows the alert
 * if not. The caller runs `check` once the version is known, and the hook runs it again when the
 * app comes back to the front. Both paths share `isAlertShown`, so a return lays no second alert
 * over an open one.
 */
import { useCallback, useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { t } from '@/core/i18n'
import { setAppUpdateIntent } from '@/core/storage'
import { appVersionControlStore } from '@/data/stores/appVersion'
import { showAlert } from '@/platform/alert'
import { appState } from '@/platform/appState'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'

const MANDATORY = { update_type: 'mandatory' }

/** Keeps versions out that the platform no longer takes: their people are sent to the store. */
export function useMinimumVersionControl() {
  // A ref, so that the listener below reads the present value without subscribing anew.
  const isAlertShown = useRef(false)
  const store = appVersionControlStore()

  const check = useCallback(() => {
    if (store.satisfiesMinimum) return
    log(logEvents.forceUpdate.start, MANDATORY)
    isAlertShown.current = true
    const handleUpdate = () => {
      log(logEvents.forceUpdate.submit, MANDATORY)
      // Lowered before the store opens: whoever comes back with a version that is still too old
      // gets the alert again.
      isAlertShown.current = false
      void setAppUpdateIntent('mandatory')
      if (buildSettings.PLAY_STORE_URL) void linking.open(buildSettings.PLAY_STORE_URL)
    }
    showAlert(
      t('version_control.minimum_version_alert.title'),
      t('version_control.minimum_version_alert.message'),
      [{ text: t('version_control.minimum_version_alert.button'), onPress: handleUpdate }],
    )
  }, [store])

  useEffect(() => {
    let last = appState.getCurrent()
    return appState.onChange(state => {
      // Only a change into 'active' counts; 'active' reported twice in a row does nothing.
      const hasReturned = last !== 'active' && state === 'active'
      last = state
      if (!hasReturned || isAlertShown.current) return
      log(logEvents.forceUpdate.failure, MANDATORY)
      check()
    })
  }, [check])

  return { check, satisfiesMinimum: store.satisfiesMinimum }
}
