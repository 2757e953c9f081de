/*
 * Asks in an alert whether to sign out, and does it after a yes. The steps run one after the
 * other: stored credentials are deleted, the biometric store is reset, and `logout` comes last.
 * `isLeaving` belongs to these steps, not to the time the alert is open.
 */
import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import { deleteUserCredentials, getBecomeAccessId } from '@/core/storage'
import { biometricAuthStore } from '@/modules/auth'
import { useToastForAnybody } from '@/orlim/organisms/ToastProvider'
import { showAlert } from '@/platform/alert'
import { useAuthActions } from '@/session'

/** Signs out, once the person has confirmed it. */
export function useSignOut() {
  const { t } = useTranslation()
  const { logout } = useAuthActions()
  const showToast = useToastForAnybody() // by then, nobody is signed in
  const { isBusy: isLeaving, run } = useSingleRun()

  const onLogOut = async () => {
    try {
      log(logEvents.logout.submit, { backendAuth: true })
      await deleteUserCredentials() // who signs out by hand does not want to come back by a finger
      // Has to be known before `logout`, whose type depends on it: with an id it is 'end_become',
      // without one 'manual'.
      const becomeAccessId = await getBecomeAccessId()
      await biometricAuthStore().reset()
      const hasAllArrived = await logout({ type: becomeAccessId ? 'end_become' : 'manual' })
      if (!hasAllArrived) showToast(t('common.not_saved_yet'), 'warning')
    } catch (error) {
      deviceConsole.error('The sign-out failed', String(error))
    }
  }
  // Returns at once, without waiting for the decision. Only the button for yes has a handler;
  // cancelling leaves everything as it is.
  const askToLeave = () =>
    showAlert(
      t('screens.settings.logout_confirmation.title'),
      t('screens.settings.logout_confirmation.description'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.yes'), style: 'destructive', onPress: () => void run(onLogOut) },
      ],
    )
  return { isLeaving, askToLeave }
}
