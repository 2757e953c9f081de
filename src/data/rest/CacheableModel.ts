import type { Answer } from '@/data/http'

import { Model } from './Model'
import { cacheKey, fetchAndKeep, readResponse } from './responseCache'
import { Semaphore } from './Semaphore'
import type { RecordFetchOptions } from './types'

/** A record that answers a fetch at once with what the device has kept; see `CacheableCollection`. */
export class CacheableModel<Attributes extends object = Record<string, unknown>> extends Model<Attributes> {
  private readonly gate = new Semaphore()

  override async fetch(options: RecordFetchOptions = {}): Promise<Answer<Partial<Attributes>>> {
    const kept = await readResponse<Partial<Attributes>>(this.fetchCacheKey(options.data))
    if (!kept) return this.fetchWithCache(options)

    this.follow(kept.answer)
    this.fetchWithCache({ ...options, keepEdits: true }).catch(() => {}) // what is shown stays as it is
    return kept.answer
  }

  fetchWithCache(options: RecordFetchOptions = {}): Promise<Answer<Partial<Attributes>>> {
    return fetchAndKeep(this.gate, this.fetchCacheKey(options.data), () => super.fetch(options))
  }

  fetchCacheKey(query?: object): string {
    return cacheKey(this.url(), query)
  }
}
