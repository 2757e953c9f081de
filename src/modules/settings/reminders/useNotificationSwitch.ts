/*
 * Makes the props of a switch that needs the permission to notify. Switching on asks first and
 * then calls `turnOn`; switching off goes straight to `turnOff`. Both run as a task that catches
 * failures.
 */
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { PermissionStatus } from '@/core/permissions'
import { promptNotificationPermission } from '@/session/push'
import { showAlert } from '@/platform/alert'
import { linking } from '@/platform/linking'

import { useTask } from './useTask'

interface NotificationSwitch {
  isOn: boolean
  turnOn: () => Promise<unknown>
  turnOff: () => Promise<unknown>
  /** What follows when the system does not let the app notify. */
  giveUp?: () => Promise<unknown>
}

/** A switch for something that comes as a notification, and so needs the permission before it goes on. */
export function useNotificationSwitch({ isOn, turnOn, turnOff, giveUp = turnOff }: NotificationSwitch) {
  const { t } = useTranslation()
  const { run } = useTask()
  // The pressed value while its task runs; undefined once settled, when `isOn` counts again.
  const [target, setTarget] = useState<boolean>()

  const askAndTurnOn = async () => {
    const { granted, status } = await promptNotificationPermission({ isWanted: true })
    if (granted) return turnOn()
    // Neither granted nor denied: no alert, nothing stored, and the switch goes back to `isOn`.
    if (status !== PermissionStatus.DENIED) return undefined
    showAlert(
      t('screens.home.clock_in.permissions.title'),
      t('screens.settings.notifications.permissions.notifications'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.allow'), onPress: () => void linking.openSettings() },
      ],
    )
    // Doesn't wait for a button of the alert to be pressed.
    return giveUp()
  }

  return {
    value: target ?? isOn,
    disabled: target !== undefined,
    onValueChange: (wanted: boolean) => {
      setTarget(wanted)
      void run(wanted ? askAndTurnOn : turnOff).finally(() => setTarget(undefined))
    },
  }
}
