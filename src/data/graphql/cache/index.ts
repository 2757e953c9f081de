import { ObservedCache } from './ObservedCache'
import { persist } from './persistence'
import { createTypePolicies } from './typePolicies'

/** The app's normalised cache, filled with what the last run left. */
export function setupCache() {
  const cache = new ObservedCache({
    typePolicies: createTypePolicies(),
    possibleTypes: { MutationError: ['SimpleError', 'StructuredError'] },
  })
  persist(cache)
  return cache
}
