import { lateComponent } from '@/core/hooks'
import { useCurrentAccess } from '@/data/context'

const NPSModal = lateComponent(() => import('./NPSModal'))

/** Asks what people think of the product, as often as the platform says that it is time. */
export const NPS = () => (useCurrentAccess({ cacheOnly: true })?.npsDue ? <NPSModal /> : null)
