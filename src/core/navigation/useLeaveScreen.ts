import { goBackToList } from './layOnTop'
import type { ScreenName } from './screenParams'
import { useOwnScreen } from './useOwnScreen'

/**
 * Closes a form once its work is done. It closes this screen and no other: meanwhile somebody may have switched to
 * another tab, have gone back already, or have followed a link to another record.
 */
export function useLeaveScreen() {
  const findOwnScreen = useOwnScreen()
  return () => findOwnScreen()?.close()
}

/**
 * The same for a form that leads back to a list, over what was opened from there. Whatever lies over the form stays, and
 * so does what a link has laid it over.
 */
export function useLeaveForList(list: ScreenName) {
  const findOwnScreen = useOwnScreen()
  return () => {
    const screen = findOwnScreen()
    if (screen?.isOnTop) screen.dispatch(goBackToList(screen.stack, list))
    else screen?.close()
  }
}
