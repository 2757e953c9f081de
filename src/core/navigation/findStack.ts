import type { NavigationState } from 'expo-router/react-navigation'

import { navigationRef } from './navigationRef'
import type { ScreenName } from './screenParams'

const find = (name: string, { routes }: NavigationState): NavigationState | undefined => {
  for (const route of routes) {
    const inner = route.state as NavigationState | undefined // whatever is open has a complete one
    const found = inner && (route.name === name ? inner : find(name, inner))
    if (found) return found
  }
  return undefined
}

/** The stack inside a screen, such as a tab's, once somebody has opened it. */
export const findStack = (name: ScreenName) => find(name, navigationRef.getRootState())
