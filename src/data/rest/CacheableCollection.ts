import { Collection } from './Collection'
import type { Model } from './Model'
import { cacheKey, fetchAndKeep, readResponse } from './responseCache'
import { Semaphore } from './Semaphore'
import type { FetchOptions, ListAnswer, ListBody, MergeOptions } from './types'

interface CacheableFetchOptions<Record extends Model<object>> extends FetchOptions, MergeOptions<Record> {
  /** Skip what the device has kept. */
  readonly awaitForNetwork?: boolean
}

/**
 * A collection whose fetches answer at once with what the device has kept, and follow up from the network. That
 * is so while the response cache is switched on; otherwise it fetches like any other.
 */
export class CacheableCollection<Record extends Model<object> = Model> extends Collection<Record> {
  private readonly gate = new Semaphore()

  override async fetch({ awaitForNetwork, ...options }: CacheableFetchOptions<Record> = {}): Promise<
    ListAnswer<Record>
  > {
    const key = this.fetchCacheKey(options.data)
    const kept = awaitForNetwork ? undefined : await readResponse<ListBody<Record>>(key)
    if (!kept) return this.fetchWithCache(options)

    const { data: _, ...merge } = options
    if (Array.isArray(kept.answer)) this.set(kept.answer, { ...merge, keepEdits: true })
    this.fetchWithCache({ ...options, keepEdits: true }).catch(() => {}) // what is shown stays as it is
    return kept.answer
  }

  fetchWithCache(options: FetchOptions & MergeOptions<Record> = {}): Promise<ListAnswer<Record>> {
    return fetchAndKeep(this.gate, this.fetchCacheKey(options.data), () => super.fetch(options))
  }

  fetchCacheKey(query?: object): string {
    return cacheKey(this.url(), query)
  }
}
