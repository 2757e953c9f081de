export {
  editableFeatureFlagsStore,
  enabledFeatureFlags,
  enabledFeatureFlagsWithSampling,
  featureStore,
  hasFeature,
  hasFFWithSampling,
  useHasFFWithSampling,
} from './featureFlags'
export { policyAuthorizationsStore, type PolicyTarget } from './authorizations/policyAuthorizations'
export {
  AccessPolicy,
  can,
  contextlessPermissionsStore,
  Policy,
  pureCan,
  registerPolicy,
  Verbs,
  type Verb,
  type VerbPaths,
} from './policies'
