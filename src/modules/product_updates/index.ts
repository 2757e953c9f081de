/*
 * Gives the rest of the app the news policies directly, and the list and the article through
 * dynamic imports.
 */
import { lateComponent } from '@/core/hooks'
import { withTexts } from '@/orlim/atoms/DescriptionHTML'

export { useProductUpdatesPolicies } from './records/useProductUpdatesPolicies'
export const ProductUpdates = lateComponent(() => import('./list/ProductUpdates'))
export const ProductUpdateDetail = lateComponent(() => withTexts(import('./detail/ProductUpdateDetail')))
