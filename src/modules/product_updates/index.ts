import { lateComponent } from '@/core/hooks'

export { useProductUpdatesPolicies } from './records/useProductUpdatesPolicies'
export const ProductUpdates = lateComponent(() => import('./list/ProductUpdates'))
export const ProductUpdateDetail = lateComponent(() => import('./detail/ProductUpdateDetail'))
