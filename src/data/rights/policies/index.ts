export { can, registerPolicy } from './can'
export {
  AccessPolicy,
  ContextlessPermissionsCollection,
  contextlessPermissionsStore,
  pureCan,
} from './contextlessPermissions'
export { Policy, type VerbPaths } from './Policy'
export { Verbs, type Verb } from './verbs'
