import { AvailableModules, isModuleAvailable, type ModuleId } from '@/data/availability'

import { isAlreadyReleasedFromISO } from '../records/released'
import { useProductUpdates } from '../records/useProductUpdates'
import { useProductUpdatesPolicies } from '../records/useProductUpdatesPolicies'

/** The billing service sells more than this app knows. Those add-ons count as missing. */
const isKnown = (module: string): module is ModuleId => module in AvailableModules
const isMissing = (module: string) => !isKnown(module) || !isModuleAvailable(module)

/** Reads what the company has: for observers. */
export function useData(slug: string) {
  const { updates, loading, error, refresh } = useProductUpdates({ slug })
  const [productUpdate] = updates
  const { seeUpsellButton } = useProductUpdatesPolicies()
  const [module] = productUpdate?.chargebeeModuleName.split(',') ?? []
  const canSeeUpsell =
    !!module &&
    seeUpsellButton &&
    isAlreadyReleasedFromISO(productUpdate?.releaseDate ?? '') &&
    isMissing(module)
  return { productUpdate, canSeeUpsell, loading, hasFailed: !!error && !productUpdate, retry: refresh }
}
