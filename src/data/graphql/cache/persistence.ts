import type { InMemoryCache, NormalizedCacheObject } from '@apollo/client'

import { StorageLogger } from '@/core/logging'
import { fastStorage, setFastStorageItem } from '@/core/storage'
import { appState } from '@/platform/appState'

import { BootstrapDocument, type BootstrapQuery } from '../generated/operations/Bootstrap'

const KEY = 'graphql_cache'
const MARK = 'graphql_cache_mark'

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

function takeSnapshot(cache: InMemoryCache): Snapshot {
  const { ROOT_QUERY: _answers, ROOT_MUTATION: _payloads, ...records } = cache.extract()
  return { records, bootstrap: cache.readQuery({ query: BootstrapDocument }) }
}

function load(cache: InMemoryCache) {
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

function save(cache: InMemoryCache) {
  const snapshot = takeSnapshot(cache)
  const text = JSON.stringify(snapshot)
  const fits = text.length <= MAX_SIZE
  if (!fits && !isFullReported) {
    isFullReported = true
    StorageLogger.trackMessage('The saved GraphQL cache is full: it keeps the signed-in context only')
  }
  setFastStorageItem(KEY, fits ? text : JSON.stringify({ ...snapshot, records: {} }))
}

/**
 * Loads what was saved, at once, and saves the cache whenever people leave the app: while they use it, it would stand still
 * for that. The result forgets all that is saved, for the next person or company. Another tab may still be open, with
 * somebody who has signed out here, and would save their records when it is closed: only under a new mark is anything saved
 * from then on, and the other tab knows the old one.
 */
export function persist(cache: InMemoryCache) {
  load(cache)
  let mark = fastStorage.getNumber(MARK)
  appState.onChange(state => {
    if (state !== 'active' && fastStorage.getNumber(MARK) === mark) save(cache)
  })
  return () => {
    fastStorage.clearAll()
    mark = Math.random()
    setFastStorageItem(MARK, mark)
  }
}
