export {
  editableFeatureFlagsStore,
  enabledFeatureFlags,
  enabledFeatureFlagsWithSampling,
  featureStore,
  hasFeature,
  hasFFWithSampling,
  useHasFFWithSampling,
} from './featureFlags'
