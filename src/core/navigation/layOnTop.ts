import { CommonActions, type NavigationState, StackActions } from 'expo-router/react-navigation'

import { hasToStay } from './useStayOpen'

/** A screen that a link leads to. */
interface LinkedScreen {
  name: string
  params?: object
  /** The parameter that names the record, if it shows one. */
  record?: string
  /** The part of `params` that also reaches a record's screen which is open already. */
  query?: object
}

const read = (params: object | undefined, key: string) =>
  (params as Record<string, unknown> | undefined)?.[key]

/**
 * Leads to a screen, and closes nothing that somebody is writing. If the screen is open already, what lies above it is
 * closed, and it shows as people left it. But it opens once more, on top, if something above it has to stay, or if it is a
 * stack's first list with others above: "back" then leads to where people were, such as a half-written form.
 *
 * An open page never moves within its stack: React Native would take it out and put it in again in one step, but Android
 * lets go of it only later, and then it could not be closed any more.
 */
export function layOnTop(stack: NavigationState, { name, params, record, query }: LinkedScreen) {
  const { routes } = stack
  const place = routes.findLastIndex((route, index) => {
    if (route.name !== name) return false
    if (record === undefined) return index > 0 || routes.length === 1
    return String(read(route.params, record)) === String(read(params, record))
  })
  const open = routes.slice(place + 1).some(hasToStay) ? undefined : routes[place]
  const below = open ? routes.slice(0, place) : routes
  const top = open
    ? // Other parameters would load an open record anew, and take away what is being written there.
      { ...open, params: { ...open.params, ...(record ? query : params) } }
    : { name, params, path: name } // the path marks it as opened by a link
  return CommonActions.reset({ ...stack, routes: [...below, top], index: below.length } as NavigationState)
}

/** The place of the screen that the last link has opened; all above it was opened from there. */
const findLaid = (routes: NavigationState['routes']) => routes.findLastIndex(({ path }) => path !== undefined)

/**
 * Leads from the top of a stack back to a list, which shows as people left it, and closes what was opened from there. If a
 * link has opened all that above something else, such as a half-written form, people go back to that instead.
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
