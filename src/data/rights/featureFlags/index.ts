export { editableFeatureFlagsStore } from './editableFeatureFlags'
export { featureStore } from './featureStore'
export { enabledFeatureFlags, hasFeature } from './hasFeature'
export {
  enabledFeatureFlagsWithSampling,
  hasFFWithSampling,
  useHasFFWithSampling,
} from './sampledFeatureFlags'
