/*
 * Keeps the flags changed on this device as one JSON list per signed-in access, asking for the
 * owner at each call.
 */
import { getStorageOwner } from './owner'
import { getJSONFromAsyncStorage, setJSONWithAsyncStorage } from './primitives'

/** A feature flag that was changed on this device. */
export interface StoredFeatureFlag {
  id: string
  enabled: boolean
}

const toKey = (owner: number) => `feature_flags_${owner}`

export async function getFeatureFlags(): Promise<StoredFeatureFlag[] | undefined> {
  const owner = getStorageOwner()
  // Undefined means that nobody is signed in; an owner with nothing stored gets an empty list.
  if (owner === undefined) return undefined
  return (await getJSONFromAsyncStorage<StoredFeatureFlag[]>(toKey(owner))) ?? []
}

export async function setFeatureFlags(flags: StoredFeatureFlag[]): Promise<void> {
  const owner = getStorageOwner()
  if (owner !== undefined) await setJSONWithAsyncStorage(toKey(owner), flags)
}
