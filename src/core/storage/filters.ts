import { inTurn } from '@/core/state'

import { defaultOptions, getJSONFromSecureStore, setJSONWithSecureStore } from './primitives'

/** How many filters a screen's header offers at once. */
export const FILTER_COUNT_THRESHOLD = 5

/** A screen may be known by its address, and a keychain takes few signs besides letters. */
const toKey = (routeName: string) => `filters_usage_${routeName.replace(/[^\w.-]/g, '_')}`

/** The filters last used on a screen, the latest first. */
export const getFiltersUsage = async (routeName: string, options = defaultOptions()): Promise<string[]> =>
  (await getJSONFromSecureStore<string[]>(toKey(routeName), options)) ?? []

export function addNewFilterUsed(filter: string, routeName: string): Promise<string[]> {
  const options = defaultOptions()
  return inTurn(toKey(routeName), async () => {
    const others = (await getFiltersUsage(routeName, options)).filter(used => used !== filter)
    const filters = [filter, ...others.slice(0, FILTER_COUNT_THRESHOLD)]
    await setJSONWithSecureStore(toKey(routeName), filters, options)
    return filters
  })
}
