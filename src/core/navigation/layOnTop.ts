import { CommonActions, type NavigationState, StackActions } from 'expo-router/react-navigation'

import { ROUTES } from './routes'
import type { ScreenName } from './screenParams'

/** A screen that a link leads to. */
interface LinkedScreen {
  name: string
  params?: object
  /** The parameter that names the record, if it shows one. */
  record?: string
  /** Those of the parameters that a record is told also when it is open already. */
  query?: object
}

/** Where something is chosen for a record. With the record above, the choice would reach nobody. */
const choosing: readonly string[] = [
  ROUTES.expensableAddGroupFormScreen,
  ROUTES.expensablePreviewscreen,
] satisfies ScreenName[]

const read = (params: object | undefined, key: string) =>
  (params as Record<string, unknown> | undefined)?.[key]

/** What was opened from a screen that comes up now lies where a link has laid that one. */
const passOn = (path: string | undefined, [first, ...others]: NavigationState['routes']) =>
  first ? [{ ...first, path: first.path ?? path }, ...others] : []

/**
 * Lays a screen over whatever is open in its stack, so that "back" leads to the form that somebody was writing. One that
 * is open already comes up instead, with all that stands in it; only a stack's first list stays at the bottom.
 */
export function layOnTop(stack: NavigationState, { name, params, record, query }: LinkedScreen) {
  const { routes } = stack
  const place = routes.findLastIndex((route, index) => {
    if (route.name !== name) return false
    if (record === undefined) return index > 0 || routes.length === 1
    return String(read(route.params, record)) === String(read(params, record))
  })
  const open = routes[place]
  let next = place + 1
  if (open) while (choosing.includes(routes[next]?.name ?? '')) next++
  const below = open ? [...routes.slice(0, place), ...passOn(open.path, routes.slice(next))] : routes
  const top = {
    ...(open ?? { name }),
    // Asked for in another way, an open record would be loaded anew, and what is being written about it would go.
    params: { ...open?.params, ...(open && record ? query : params) },
    path: open && place === routes.length - 1 ? open.path : name, // what a link has laid over something else has one
  }
  return CommonActions.reset({ ...stack, routes: [...below, top], index: below.length } as NavigationState)
}

/** The first screen that the last link has laid over others; all above it was opened from there. */
const findLaid = (routes: NavigationState['routes']) => routes.findLastIndex(({ path }) => path !== undefined)

/**
 * Leads from the top of a stack back to a list, which shows what it did, over what was opened from there. Where a link has
 * laid all that over something else, such as a half-written form, that is where people go back to.
 */
export function goBackToList({ routes }: Pick<NavigationState, 'routes'>, list: string) {
  const top = routes.length - 1
  const place = routes.slice(0, top).findLastIndex(({ name }) => name === list)
  const goal = Math.max(place, findLaid(routes) - 1)
  return goal < 0 ? StackActions.popTo(list, undefined, { merge: true }) : StackActions.pop(top - goal)
}

/** Whether a screen of that name lies below what a link has laid on top: then it has asked nothing of what is open now. */
export function liesBelowLink({ routes }: Pick<NavigationState, 'routes'>, name: string) {
  const place = routes.findLastIndex(route => route.name === name)
  return place >= 0 && place < findLaid(routes)
}
