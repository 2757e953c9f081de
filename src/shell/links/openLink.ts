import { CommonActions, type NavigationState, type PartialState } from 'expo-router/react-navigation'

import { logPushNotification } from '@/core/analytics'
import { env, readFrontendAddress } from '@/core/config'
import {
  bottomNavigatorStore,
  closeForLink,
  layOnTop,
  linkingStore,
  navigationRef,
  noteFollowedLink,
  ROUTES,
} from '@/core/navigation'
import { getOpenedNotification, setOpenedNotification } from '@/core/storage'
import { loggedInStore } from '@/session'
import { linking } from '@/platform/linking'
import { type DeliveredNotification, notifications } from '@/platform/notifications'

import { e2eCommand } from './e2eCommands'
import { type Destination, parseLink, sanitizeURL } from './parseLink'

interface WaitingLink {
  destination: Destination
  path: string
  /** Whether it came to somebody who was signed in. Otherwise it is for whoever signs in next. */
  isSomebodys: boolean
}

/** A link that came before the screens that it leads to: through the start-up, a sign-in or a lost line. */
let waiting: WaitingLink | undefined

/** The path inside the app, whichever of its two addresses the link begins with. Others lead nowhere here. */
function toPath(address: string): string | undefined {
  const ownAddress = linking.createAddress('')
  if (address.startsWith(ownAddress)) return address.slice(ownAddress.length).replace(/^\/+/, '')
  const page = readFrontendAddress(address)
  return page && page.path.replace(/^\/+/, '') + page.query
}

/** The parameters by which a navigator hands a screen on to the navigators inside it, which nobody has opened yet. */
function toNestedParams([name, ...inner]: readonly string[], destination: Destination): object {
  const { above, params } = destination
  if (name === undefined) return params
  const isLast = inner.length === 0
  return {
    screen: name,
    params: toNestedParams(inner, destination),
    ...(isLast && above && { initial: false }),
  }
}

type State = ReturnType<typeof navigationRef.getRootState> | PartialState<NavigationState> | undefined

function show(destination: Destination) {
  const { chain, ...linked } = destination
  if (chain.includes(ROUTES.bottomNavigatorScreen)) {
    const tab = bottomNavigatorStore().tabs.find(({ name }) => chain.includes(name))
    if (!tab) return // the person doesn't have that part of the app
    bottomNavigatorStore().setCurrentTab(tab)
  }
  noteFollowedLink()
  let navigator: State = navigationRef.getRootState()
  for (const [place, name] of chain.entries()) {
    const { key: target, type, routes }: NonNullable<State> = navigator
    const inner = chain.slice(place + 1)
    if (type === 'stack' && inner.length === 0) {
      return navigationRef.dispatch({ ...layOnTop(navigator, { name, ...linked }), target })
    }
    const opened: State = routes.find(route => route.name === name)?.state
    const isOpen = opened?.stale === false
    // It goes back to the tabs, or a second set of them would lie over the first.
    const action = CommonActions.navigate(name, isOpen ? undefined : toNestedParams(inner, destination), {
      pop: true,
    })
    navigationRef.dispatch({ ...action, target })
    if (!isOpen) return
    navigator = opened
  }
}

/** Whether the container knows the tabs. They are rendered a moment before, and would lose what they are told then. */
const hasTabs = (state: State): boolean =>
  (state?.routes ?? []).some(route =>
    route.name === ROUTES.bottomNavigatorScreen ? route.state !== undefined : hasTabs(route.state),
  )

function open(destination: Destination, isSomebodys = loggedInStore().isLoggedIn) {
  const isDemo = destination.chain[0] === ROUTES.demo
  if (navigationRef.isReady() && (isDemo || hasTabs(navigationRef.getRootState()))) show(destination)
  else waiting = { destination, path: linkingStore().path, isSomebodys }
}

export function openLink(address: string): void {
  const path = toPath(address)
  if (path === undefined) return
  if (env().e2e && path.startsWith('e2e_commands')) void e2eCommand(path)
  const destination = parseLink(path)
  if (destination) open(destination)
  else closeForLink()
}

/** Opens what has waited, if the screens that it leads to are there by now. */
export function openWaitingLink(): void {
  const link = waiting
  waiting = undefined
  if (!link) return
  linkingStore().setPath(link.path) // forgotten meanwhile when somebody else has signed in
  open(link.destination, link.isSomebodys)
}

/**
 * To be called when nobody is signed in any more. The outermost screen stays, with the parameters of the last link that it
 * has handed on, and would open that link for the next person.
 */
export function forgetLinksOfLastPerson(): void {
  if (waiting?.isSomebodys) waiting = undefined
  if (!navigationRef.isReady()) return
  for (const { key, params } of navigationRef.getRootState().routes) {
    if (params) navigationRef.dispatch({ ...CommonActions.replaceParams({}), source: key })
  }
}

/** A notification's address is a path of the app, or a phone number. */
export const handleNotificationURL = (url: string) =>
  url.startsWith('tel:') ? url : linking.createAddress(url.replace(/^\/+/, ''))

let lastOpened: string | null = null

/** Each tap is opened once, however often the screens are built anew afterwards. */
function openNotification({ identifier, data }: DeliveredNotification) {
  const { url, notifier } = data
  if (typeof url !== 'string' || identifier === lastOpened) return
  lastOpened = identifier
  void setOpenedNotification(identifier)
  if (typeof notifier === 'string') logPushNotification(notifier)
  const address = handleNotificationURL(url)
  if (address.startsWith('tel:')) void linking.open(address)
  else openLink(address)
}

/** Opens the link or the notification that started the app, and every later one. */
export function subscribeToLinks(): () => void {
  const ends = [
    linking.onAddress(address =>
      openLink(readFrontendAddress(address) === undefined ? sanitizeURL(address) : address),
    ),
    notifications.onTap(openNotification),
  ]
  void openInitialLink()
  return () => ends.forEach(end => end())
}

async function openInitialLink() {
  const address = await linking.takeInitialAddress()
  if (address) return openLink(address)
  // Android starts a closed app from the list of recent ones with the same tap as the last time.
  const [opened, tapped] = await Promise.all([getOpenedNotification(), notifications.getLastTap()])
  lastOpened ??= opened // unless that tap has been told of meanwhile
  if (tapped) openNotification(tapped)
}
