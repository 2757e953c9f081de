/*
 * Fetches the currencies on mount only if the store is empty, and maps its models to selector
 * items with the ISO code as id.
 */
import { useEffect } from 'react'

import { currencyStore } from '@/data/stores/constants'
import type { SelectorItem } from '@/orlim/organisms/BottomSheetSelector'

/** The currencies that people can spend. For observers. */
export function useCurrencies(): SelectorItem[] {
  useEffect(() => {
    if (currencyStore().isEmpty)
      currencyStore()
        .fetch()
        .catch(() => undefined)
  }, [])
  return currencyStore().models.map(({ isoCode = '', name }) => ({
    id: isoCode,
    title: `${isoCode}: ${name}`,
  }))
}
