import type { NormalizedCacheObject } from '@apollo/client'

import { StorageLogger } from '@/core/logging'
import { fastStorage, setFastStorageItem } from '@/core/storage'
import { appState } from '@/platform/appState'

import { BootstrapDocument, type BootstrapQuery } from '../generated/operations/Bootstrap'
import type { ObservedCache } from './ObservedCache'

const KEY = 'graphql_cache'
const SAVE_DELAY = 1000

/** In characters. Browsers give a page about five million for everything that it stores. */
export const MAX_SIZE = 2_000_000

/**
 * What outlives the app: the records, by which readers find a location or a person, and the signed-in context.
 * Every other answer is left out, or yesterday's "due today" would be today's as well.
 */
interface Snapshot {
  records: NormalizedCacheObject
  bootstrap: BootstrapQuery | null
}

function takeSnapshot(cache: ObservedCache): Snapshot {
  const { ROOT_QUERY: _answers, ROOT_MUTATION: _payloads, ...records } = cache.extract()
  return { records, bootstrap: cache.readQuery({ query: BootstrapDocument }) }
}

function load(cache: ObservedCache) {
  const saved = fastStorage.getString(KEY)
  if (!saved) return
  try {
    const { records, bootstrap }: Snapshot = JSON.parse(saved)
    cache.restore(records)
    if (bootstrap) cache.writeQuery({ query: BootstrapDocument, data: bootstrap })
  } catch (error) {
    fastStorage.remove(KEY)
    StorageLogger.trackError(error, { hint: 'The saved GraphQL cache is damaged' })
  }
}

let isFullReported = false

function save(cache: ObservedCache) {
  const snapshot = takeSnapshot(cache)
  const text = JSON.stringify(snapshot)
  const fits = text.length <= MAX_SIZE
  if (!fits && !isFullReported) {
    isFullReported = true
    StorageLogger.trackMessage('The saved GraphQL cache is full: it keeps the signed-in context only')
  }
  setFastStorageItem(KEY, fits ? text : JSON.stringify({ ...snapshot, records: {} }))
}

/** Loads what was saved, at once, and from then on saves the cache a moment after it has changed. */
export function persist(cache: ObservedCache) {
  load(cache)

  let timer: ReturnType<typeof setTimeout> | undefined
  const saveNow = () => {
    if (!timer) return
    clearTimeout(timer)
    timer = undefined
    save(cache)
  }
  cache.onChange = () => {
    timer ??= setTimeout(saveNow, SAVE_DELAY)
  }
  // The system may end the app in the background without a word.
  appState.onChange(state => {
    if (state !== 'active') saveNow()
  })
}
