import { makeAutoObservable, observable, runInAction } from 'mobx'

import { createSingleton } from '@/core/state'
import { getFeatureFlags, setFeatureFlags, type StoredFeatureFlag } from '@/core/storage'

import { featureStore } from './featureStore'

const isEditable = (id: string) => id.includes('mobile')

/** The flags that can be switched on a device, as the platform has them. */
const editableFlags = (): StoredFeatureFlag[] =>
  featureStore().models.flatMap(({ id, enabled }) =>
    id !== undefined && isEditable(id) ? [{ id, enabled: Boolean(enabled) }] : [],
  )

/**
 * Flags that a developer has switched on this device, for the access that is signed in. They can switch a flag
 * on that the platform has off, never the other way round.
 */
export class EditableFeatureFlagsStore {
  values: StoredFeatureFlag[] = []

  constructor() {
    makeAutoObservable(this, { values: observable.ref })
  }

  get editableFeatures(): StoredFeatureFlag[] {
    return this.values.filter(({ id }) => isEditable(id))
  }

  isFeatureEditable(id: string): boolean {
    return isEditable(id)
  }

  /** Lays the stored values over those of the platform; a flag that it no longer lists is forgotten. */
  async initialize(): Promise<void> {
    const stored = new Map((await getFeatureFlags())?.map(({ id, enabled }) => [id, Boolean(enabled)]))
    this.updateValues(editableFlags().map(({ id, enabled }) => ({ id, enabled: stored.get(id) ?? enabled })))
  }

  /** The device keeps what differs from the platform: the rest is the platform's to switch, on and off. */
  updateValues(entries: StoredFeatureFlag[]): void {
    if (JSON.stringify(entries) === JSON.stringify(this.values)) return
    runInAction(() => (this.values = entries))
    const ofPlatform = new Map(editableFlags().map(({ id, enabled }) => [id, enabled]))
    void setFeatureFlags(entries.filter(({ id, enabled }) => enabled !== ofPlatform.get(id)))
  }

  resetValues(): void {
    this.updateValues(editableFlags())
  }
}

export const editableFeatureFlagsStore = createSingleton(EditableFeatureFlagsStore)
