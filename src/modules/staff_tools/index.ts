import { lateComponent } from '@/core/hooks'

export const Admin = lateComponent(() => import('./Admin'))
export const ProductTools = lateComponent(() => import('./ProductTools'))
export const FeatureFlags = lateComponent(() => import('./FeatureFlags'))
export const Version = lateComponent(() => import('./Version'))

export { useIsPrivileged } from './useIsPrivileged'
