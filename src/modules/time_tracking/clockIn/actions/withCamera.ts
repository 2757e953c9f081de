import { t } from '@/core/i18n'
import { TTErrorLogger } from '@/core/logging'
import { PermissionStatus } from '@/core/permissions'
import { showAlert } from '@/platform/alert'
import { cameraAccess } from '@/platform/camera'
import { linking } from '@/platform/linking'

/**
 * Runs one of two actions by whether the camera may be used, and explains first why it is needed. Somebody who is
 * sent to the system settings comes back and starts anew, so then neither runs.
 */
export async function withCamera(onGranted: () => void, onRefused: () => void): Promise<void> {
  const status = await cameraAccess.getPermission()
  if (status === PermissionStatus.GRANTED) return onGranted()

  const ask = async () => {
    const answer = await cameraAccess.requestPermission()
    if (answer === PermissionStatus.GRANTED) return onGranted()
    // A question that was swiped away reads as a refusal for good, so the settings come when the system won't ask again.
    const isForGood = [status, answer].every(each => each === PermissionStatus.DENIED)
    return isForGood ? linking.openSettings() : onRefused()
  }
  const fail = (error: unknown) => {
    TTErrorLogger.trackError(error, { hint: 'Asking for the camera' })
    onRefused()
  }
  showAlert(t('screens.home.clock_in.permissions.title'), t('screens.home.clock_in.permissions.camera'), [
    { text: t('common.cancel'), style: 'cancel', onPress: onRefused },
    { text: t('common.allow'), onPress: () => void ask().catch(fail) },
  ])
}
