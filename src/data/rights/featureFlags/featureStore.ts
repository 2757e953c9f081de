/*
 * Holds the feature flags that the platform lists under /features, indexed by whether they are on,
 * as enabledFeatureFlags filters by that; the store is emptied at logout.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface FeatureAttributes {
  id: string
  enabled: boolean
}

/** A feature flag as the platform decided it. */
export class FeatureModel extends Model<FeatureAttributes> {
  get enabled() {
    return this.get('enabled')
  }
}

export class FeatureCollection extends Collection<FeatureModel> {
  override readonly indexes = ['enabled']

  override url() {
    return '/features'
  }

  override model() {
    return FeatureModel
  }
}

export const featureStore = createSingleton(FeatureCollection, { emptiedAtLogout: true })
