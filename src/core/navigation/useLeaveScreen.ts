import { StackActions } from 'expo-router/react-navigation'

import type { ScreenName, Screens } from './screenParams'
import { useOwnScreen } from './useOwnScreen'

/**
 * Closes a form once its work is done. It closes this screen and no other: meanwhile somebody may have switched to
 * another tab, have gone back already, or have followed a link to another record.
 */
export function useLeaveScreen() {
  const findOwnScreen = useOwnScreen()
  return () => findOwnScreen()?.close()
}

/** The same for a form that leads back to a list, over what lies between. Whatever was opened over the form stays. */
export function useLeaveForList<Name extends ScreenName>(list: Name, params?: Screens[Name]) {
  const findOwnScreen = useOwnScreen()
  return () => {
    const screen = findOwnScreen()
    if (screen?.isOnTop) screen.dispatch(StackActions.popTo(list, params))
    else screen?.close()
  }
}
