export {
  editableFeatureFlagsStore,
  enabledFeatureFlags,
  enabledFeatureFlagsWithSampling,
  featureStore,
  hasFeature,
} from './featureFlags'
export { policyAuthorizationsStore, type PolicyTarget } from './authorizations/policyAuthorizations'
export {
  can,
  contextlessPermissionsStore,
  Policy,
  pureCan,
  registerPolicy,
  Verbs,
  type Verb,
} from './policies'
