import { StorageLogger } from '@/core/logging'
import { deleteItemFromAsyncStorage, getFromAsyncStorage, setItemWithAsyncStorage } from '@/core/storage'
import { hasSucceeded, type Answer } from '@/data/http'
import { asyncStorage } from '@/platform/asyncStorage'
import { deleteSavedFiles } from '@/platform/files'
import { clearPictureCache } from '@/platform/pictureCache'

import type { Semaphore } from './Semaphore'

const SUFFIX = ':fetchResponse'

let isOn = () => false

/** Hands down whether fetches may answer from what the device has kept; asked at every fetch. */
export function setResponseCacheSwitch(isResponseCacheOn: () => boolean): void {
  isOn = isResponseCacheOn
}

/** The query's fields stay in the order in which they were written. */
export const cacheKey = (url: string, query?: object) =>
  `${url}:${query ? JSON.stringify(query) : ''}${SUFFIX}`

/** The kept answer to a fetch, in a box because any value may have been kept. */
export async function readResponse<Body>(key: string): Promise<{ answer: Body } | undefined> {
  if (!isOn()) return undefined
  const text = await getFromAsyncStorage(key)
  if (text === null) return undefined
  try {
    const { inflate } = await import('./compression')
    return { answer: JSON.parse(inflate(text)) }
  } catch {
    await deleteItemFromAsyncStorage(key) // damaged: the network has the answer, and the next fetch a new entry
    return undefined
  }
}

/** Runs a fetch when it is its store's turn, and keeps the answer. */
export async function fetchAndKeep<Body>(
  gate: Semaphore,
  key: string,
  fetch: () => Promise<Answer<Body>>,
): Promise<Answer<Body>> {
  if (!isOn()) return fetch()
  await gate.acquire()
  const answer = await fetch().finally(() => gate.release())
  await attempt(() => keep(key, answer))
  return answer
}

/** A device that can't keep or forget an answer must not make a fetch or a save fail. */
async function attempt(task: () => Promise<void>) {
  try {
    await task()
  } catch (error) {
    StorageLogger.trackError(error, { hint: 'The kept responses could not be updated' })
  }
}

async function keep(key: string, answer: unknown) {
  if (answer === null || answer === '') return deleteItemFromAsyncStorage(key)
  if (!hasSucceeded(answer)) return
  const { deflate } = await import('./compression')
  await setItemWithAsyncStorage(key, deflate(JSON.stringify(answer))) // reports a full device by itself
}

async function forget(isOutdated: (path: string) => boolean) {
  const keys = await asyncStorage.getAllKeys()
  const outdated = keys.filter(key => key.endsWith(SUFFIX) && isOutdated(key.slice(0, key.indexOf(':'))))
  await Promise.all(outdated.map(deleteItemFromAsyncStorage))
}

/** A path shows the changes below it: "/leaves" does after one at "/leaves/7". */
export const showsChange = (path: string, changedPath: string) => `${changedPath}/`.startsWith(`${path}/`)

/** After a change, what was kept of the paths that show it would tell of the time before. */
export async function forgetResponses(changedPath: string): Promise<void> {
  if (isOn()) await attempt(() => forget(path => showsChange(path, changedPath)))
}

/**
 * Answers name no owner, nor do the files that were read and the pictures that were shown: they must go before another
 * person or company takes over the phone.
 */
export async function clearResponseCache(): Promise<void> {
  await Promise.all([forget(() => true), deleteSavedFiles(), attempt(clearPictureCache)])
}
