import type { Answer } from '@/data/http'

import type { CallOptions } from './apiClient'
import type { Model } from './Model'

/** Ids are whole numbers; a few resources have texts. */
export type RecordId = number | string

/** The attributes that records of a kind may hold. The platform may leave out any of them. */
export type AttributesOf<Record extends Model<object>> = ReturnType<Record['toJS']>

export type ModelClass<Record extends Model<object>> = new (attributes?: AttributesOf<Record>) => Record

/** What comes back for a collection: a list, or one object for a single record. */
export type ListBody<Record extends Model<object>> = AttributesOf<Record> | AttributesOf<Record>[]
export type ListAnswer<Record extends Model<object>> = Answer<ListBody<Record>>

export interface FetchOptions {
  /** The query. */
  readonly data?: object
}

export interface RecordFetchOptions extends FetchOptions {
  /** Leave attributes alone that were edited and not saved. */
  readonly keepEdits?: boolean
}

/** What a new list does to a collection; the first three are true when not given. */
export interface MergeOptions<Record extends Model<object>> {
  /** Take in records that are new. */
  readonly add?: boolean
  /** Update those that are held already. */
  readonly change?: boolean
  /** Drop those that the list lacks; a test tells for which records it was asked, and the others stay. */
  readonly remove?: boolean | ((record: Record) => boolean)
  /** Leave attributes alone that were edited and not saved; false when not given. */
  readonly keepEdits?: boolean
}

/** An ended call leaves the record as it was, whatever the platform makes of it. */
export interface SaveOptions extends CallOptions {
  /** Send only the given attributes, as a partial update. */
  readonly patch?: boolean
}

export interface CreateOptions {
  /** Show the record at once; it goes again when the platform refuses it. */
  readonly optimistic?: boolean
}

export interface DestroyOptions {
  /** Goes along as the request's body. */
  readonly data?: object
}
