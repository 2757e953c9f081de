import { setResponseCacheSwitch } from '@/data/rest'

import { editableFeatureFlagsStore } from './editableFeatureFlags'
import { featureStore } from './featureStore'

/** The flags that are on: the platform's, then this device's, so that one which is on in both stands twice. */
export function enabledFeatureFlags(): string[] {
  const fromPlatform = featureStore().filter({ enabled: true })
  const fromDevice = editableFeatureFlagsStore().values.filter(({ enabled }) => enabled)
  return [...fromPlatform, ...fromDevice].flatMap(({ id }) => id ?? [])
}

export const hasFeature = (id: string): boolean => enabledFeatureFlags().includes(id)

setResponseCacheSwitch(() => hasFeature('dev_mobile_mobx_cache'))
