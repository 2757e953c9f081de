import { getMimetypeByName } from '@/core/files'
import { downloadFileToStorage } from '@/data/stores/files'
import { share } from '@/platform/share'

/** What a file is called whose record doesn't say so. */
export const nameOf = (address: string) => /([^/?#]+)\/?(?:[?#].*)?$/.exec(address)?.[1] ?? 'file'
const isOnDevice = (address: string) => !/^https?:/i.test(address)

/**
 * Lets the person keep the file where they like. Some pictures are shown straight from the web; the system shares
 * only what lies on the device, so those are fetched first.
 */
export async function saveElsewhere(address: string): Promise<void> {
  const uri = isOnDevice(address) ? address : await downloadFileToStorage(address, nameOf(address))
  await share.shareFile(uri, getMimetypeByName(uri) ?? undefined)
}
