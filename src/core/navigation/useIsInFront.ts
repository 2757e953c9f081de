import { pagesStore } from './pagesStore'
import { useOwnScreen } from './useOwnScreen'
import { useStackNavigation } from './useStackNavigation'

/**
 * Asked before a late answer leads elsewhere or takes the keyboard away: whoever looks at something else by then stays
 * there, also where a link has put another record on the same screen.
 */
export function useIsInFront() {
  const navigation = useStackNavigation()
  const findOwnScreen = useOwnScreen()
  return () => Boolean(findOwnScreen()) && navigation.isFocused() && !pagesStore().areOpen()
}
