import { getMimetypeByName } from '@/core/files'
import { share } from '@/platform/share'

/** Hands a file of the device to the system's share sheet. Fails where there is none. */
export async function shareFile(uri: string): Promise<void> {
  if (!(await share.isAvailable())) throw new Error('Sharing is not available')
  await share.shareFile(uri, getMimetypeByName(uri) ?? undefined)
}
