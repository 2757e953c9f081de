export { apiClient, type CallOptions } from './apiClient'
export { CacheableCollection } from './CacheableCollection'
export { CacheableModel } from './CacheableModel'
export { Collection } from './Collection'
export { Model } from './Model'
export { clearResponseCache, setResponseCacheSwitch } from './responseCache'
export { configureRestClient, getHeaders } from './restClient'
export { Semaphore } from './Semaphore'
export type {
  AttributesOf,
  CreateOptions,
  DestroyOptions,
  FetchOptions,
  MergeOptions,
  ModelClass,
  RecordId,
  SaveOptions,
} from './types'
export { useDraft } from './useDraft'
