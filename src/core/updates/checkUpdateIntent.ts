import { log, logEvents } from '@/core/analytics'
import { deleteAppUpdateIntent, getAppUpdateIntent } from '@/core/storage'
import { appInfo } from '@/platform/appInfo'

/** Tells analytics whether somebody who was sent to the store has come back with a newer version. */
export async function checkUpdateIntent(): Promise<void> {
  const intent = await getAppUpdateIntent()
  if (!intent) return
  const { success, failure } = logEvents.forceUpdate
  log(intent.appVersion === appInfo.version ? failure : success, { update_type: intent.updateType })
  void deleteAppUpdateIntent()
}
