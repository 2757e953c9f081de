import { withExtension } from '@/core/files'
import { getCredentials } from '@/core/storage'
import { httpClient, HttpError } from '@/data/http'
import { getHeaders } from '@/data/rest'
import { saveFile } from '@/platform/files'

import { sanitizeFilename } from './sanitizeFilename'

/** A device takes no longer names than 255, and other apps may add to them. The end says what the file is. */
const MOST_LETTERS = 200

/**
 * Copies a file of the platform into the app's own files; answers the copy's address. The session only leads to
 * where the file lies: from there the device loads it by itself, and no credentials go along. Other apps know a file by
 * the end of its name, so one without gets it.
 */
export async function downloadFileToStorage(address: string, filename: string): Promise<string> {
  if (!/^https?:/.test(address)) return address // it lies on the device already
  const { status, url, headers, request } = await httpClient.request({
    method: 'GET',
    url: address,
    headers: getHeaders(await getCredentials()),
    ignoresBody: true,
  })
  if (status === 401) throw new HttpError('The session has ended', request)
  const name = withExtension(filename, headers.get('Content-Type'))
  return saveFile(url, sanitizeFilename(name).slice(-MOST_LETTERS))
}
