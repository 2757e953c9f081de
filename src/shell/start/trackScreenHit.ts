/*
 * Logs a hit when the screen lying over the base route changes, comparing each navigation state
 * with the one before, kept in `lastState`.
 */
import type { NavigationState, PartialState } from 'expo-router/react-navigation'

import { log } from '@/core/analytics'
import { crashReports } from '@/platform/crashReports'

type State = NavigationState | PartialState<NavigationState> | undefined

const focusedRoute = (state: NonNullable<State>) => state.routes[state.index ?? 0]

/** The screen that lies over the tabs or the sign-in form. Those themselves count as none. */
export function getActiveRouteName(state: State): string | null {
  // Index 0 or no nested state gives null; with index 2, the name of the third nested route is
  // returned.
  const nested = state && focusedRoute(state)?.state
  return nested?.index ? (focusedRoute(nested)?.name ?? null) : null
}

let lastState: State

export function trackScreenHit(state: State): void {
  const screen = getActiveRouteName(state)
  if (screen !== getActiveRouteName(lastState)) {
    log('screen_hit', { screen })
    if (screen) crashReports.setTags({ screen })
  }
  lastState = state
}
