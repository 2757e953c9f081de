import { t } from '@/core/i18n'
import { BoostrapLogger } from '@/core/logging'
import { networkErrorStore } from '@/core/network'
import { isNetworkError } from '@/data/http'
import { showAlert } from '@/platform/alert'
import { reachability } from '@/platform/reachability'

/** A platform that answers its health check and nothing else must not have the app built anew without a pause. */
const ASK_AGAIN_AFTER = 3_000

let isTold = false

/** Once: while the line comes and goes, one start-up after another fails, and each alert would lie over the last. */
function tellLostLine() {
  if (isTold) return
  isTold = true
  showAlert(
    t('screens.network_error.there_is_no_connection'),
    t('screens.network_error.we_cant_establish_the_connection'),
    [{ text: 'OK', onPress: () => (isTold = false) }],
  )
}

/**
 * Notes why a start-up has ended. True when only the line was lost: nobody is signed out for that, and the app
 * starts again by itself once the platform answers.
 */
export function isLostLine(error: unknown, type: string, hint: string): boolean {
  const isLost = isNetworkError(error)
  BoostrapLogger.trackError(error, { type, hint: `${hint}${isLost}` })
  if (!isLost) return false
  networkErrorStore().setConnected(false)
  setTimeout(reachability.refresh, ASK_AGAIN_AFTER)
  tellLostLine()
  return true
}
