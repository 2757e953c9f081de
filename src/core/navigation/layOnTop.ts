import { CommonActions, type NavigationState, StackActions } from 'expo-router/react-navigation'

import { hasToStay } from './useStayOpen'

/** A screen that a link leads to. */
interface LinkedScreen {
  name: string
  params?: object
  /** The parameter that names the record, if it shows one. */
  record?: string
  /** Those of the parameters that a record is told also when it is open already. */
  query?: object
}

const read = (params: object | undefined, key: string) =>
  (params as Record<string, unknown> | undefined)?.[key]

/**
 * Leads to a screen without taking anything from anybody. One that is open already shows with all that stands in it, once
 * what lies above it has been closed. Where something of that has to stay, and over a stack's first list, a new one comes on
 * top, so that "back" leads to the form that somebody was writing.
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
    ? // Asked for in another way, an open record would be loaded anew, and what is being written about it would go.
      { ...open, params: { ...open.params, ...(record ? query : params) } }
    : { name, params, path: name } // by it, others know what a link has laid there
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
