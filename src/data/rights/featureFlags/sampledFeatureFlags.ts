import { useEffect, useSyncExternalStore } from 'react'

import { fastStorage, fastStorageKeyExists, getFastStorageItem, setFastStorageItem } from '@/core/storage'

/** Flags that each device decides for itself, once, by chance; they are reported to analytics. */
const sampledFlags = {
  graphql_persistence: { storageKey: 'sampling_feature_flags.graphql_persistence', rate: 0.5 },
} as const

export type SampledFlag = keyof typeof sampledFlags

const storedDecision = (id: SampledFlag) => {
  const { storageKey } = sampledFlags[id]
  return fastStorageKeyExists(storageKey) ? getFastStorageItem(storageKey) : undefined
}

/** The decision for this device, drawn at the first ask. */
export function hasFFWithSampling(id: SampledFlag): boolean {
  const stored = storedDecision(id)
  if (stored !== undefined) return stored
  const { storageKey, rate } = sampledFlags[id]
  const isOn = Math.random() < rate
  setFastStorageItem(storageKey, isOn)
  return isOn
}

function subscribe(onChange: () => void) {
  const listener = fastStorage.addOnValueChangedListener(onChange)
  return () => listener.remove()
}

/** The same decision for a screen: undefined until it has been drawn. */
export function useHasFFWithSampling(id: SampledFlag): boolean | undefined {
  const decision = useSyncExternalStore(subscribe, () => storedDecision(id))
  useEffect(() => {
    if (decision === undefined) hasFFWithSampling(id)
  }, [decision, id])
  return decision
}

const isSampledFlag = (id: string): id is SampledFlag => id in sampledFlags

/** The storage keys, not the ids, of the sampled flags that are on here. */
export const enabledFeatureFlagsWithSampling = (): string[] =>
  Object.keys(sampledFlags)
    .filter(isSampledFlag)
    .filter(hasFFWithSampling)
    .map(id => sampledFlags[id].storageKey)
