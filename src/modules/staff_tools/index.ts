import { lateComponent } from '@/core/hooks'

export const Admin = lateComponent(() => import('./screens/Admin'))
export const ProductTools = lateComponent(() => import('./screens/ProductTools'))
export const FeatureFlags = lateComponent(() => import('./screens/FeatureFlags'))
export const Version = lateComponent(() => import('./screens/Version'))

export { useIsPrivileged } from './hooks/useIsPrivileged'
