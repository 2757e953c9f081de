import { use } from 'react'

import { pagesStore } from './pagesStore'
import { NavigationContext } from './routerInternals'
import { useIsThere } from './useIsThere'

/**
 * Asked before a late answer leads elsewhere or takes the keyboard away: whoever looks at something else by then stays
 * there, also where a link has put another record on the same screen.
 */
export function useIsInFront() {
  const screen = use(NavigationContext) // none around what lies over all screens
  const isThere = useIsThere()
  return () => isThere() && screen?.isFocused() !== false && !pagesStore().areOpen()
}
