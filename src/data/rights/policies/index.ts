export { can, registerPolicy } from './can'
export { contextlessPermissionsStore, pureCan } from './contextlessPermissions'
export { Policy } from './Policy'
export { Verbs, type Verb } from './verbs'
