import { InMemoryCache } from '@apollo/client'
import type { Cache } from '@apollo/client'

type BroadcastOptions = Pick<Cache.BatchOptions<InMemoryCache>, 'optimistic' | 'onWatchUpdated'>

/** The normalised cache, which tells when its content may have changed. */
export class ObservedCache extends InMemoryCache {
  onChange?: () => void

  protected override broadcastWatches(options?: BroadcastOptions) {
    super.broadcastWatches(options)
    this.onChange?.()
  }
}
