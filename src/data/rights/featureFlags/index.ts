export { editableFeatureFlagsStore, EditableFeatureFlagsStore } from './editableFeatureFlags'
export { FeatureCollection, FeatureModel, featureStore } from './featureStore'
export { enabledFeatureFlags, hasFeature } from './hasFeature'
export {
  enabledFeatureFlagsWithSampling,
  hasFFWithSampling,
  useHasFFWithSampling,
  type SampledFlag,
} from './sampledFeatureFlags'
