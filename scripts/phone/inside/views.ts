import { guard, host, later, type Action } from './host'

/** A view as the app has described it. */
export interface View {
  tag: number
  name: string
  props: Record<string, any>
  /** React's own idea of it, which every event names. */
  handle: any
  children: View[]
  /** The same for all versions of one view. */
  family: object
}

/** What the app holds of a view has no properties that it could see. */
const VIEW = Symbol('view')
type Reference = { [VIEW]: View }

export const FRAME = { x: 0, y: 0, width: 412, height: 915 }
export const INSETS = { top: 24, left: 0, right: 0, bottom: 24 }
/** Nothing is really laid out: whoever asks is told that it is as wide as the screen. */
const WIDTH = FRAME.width
const HEIGHT = 100
const LIST_HEIGHT = 600

const roots = new Map<number, View[]>()
let dispatch: (handle: unknown, type: string, event: object) => void

let changedAt = 0
const waiting = new Set<() => void>()
/** Until the screen changes, but no longer than that. */
export const nextChange = (longest: number) =>
  new Promise<void>(resolve => {
    waiting.add(resolve)
    host.startTimer(resolve, longest)
  })
/** How long the screen has stayed as it is, in milliseconds. */
export const restingFor = () => host.now() - changedAt

/** Those of other tabs lie ready, and can't be seen. */
const isShown = ({ props }: View) => props.activityState !== 0 && props.display !== 'none'

export function findViews(isWanted = (view: View) => true): View[] {
  const found: View[] = []
  const collect = (view: View) => {
    if (!isWanted(view)) return
    found.push(view)
    view.children.forEach(collect)
  }
  roots.forEach(views => views.forEach(collect))
  return found
}
export const shownViews = () => findViews(isShown)

export const textOf = (view: View): string =>
  view.name === 'RCTRawText' ? view.props.text : view.children.map(textOf).join('')

/** React's names for how soon it has to draw what an event has changed. */
const AT_ONCE = 2
const SOON = 32
let urgency = SOON
let isTouched = false

/** Everything is urgent but what happens while a finger rests on the screen, its own coming and going apart. */
export function fire({ handle, tag }: View, type: string, event: object = {}) {
  if (type === 'topTouchEnd') isTouched = false
  urgency = isTouched ? SOON : AT_ONCE
  guard(`the event ${type}`, () => dispatch(handle, type, { target: tag, ...event }))
  urgency = SOON
  if (type === 'topTouchStart') isTouched = true
}

/** The components that a view belongs to, from the innermost outwards. */
function placeOf(handle: View['handle']) {
  const names: string[] = []
  for (let component = handle; component && names.length < 5; component = component.return)
    if (component.type?.name) names.push(component.type.name)
  return names.join(' in ')
}

const complaints = new Set<string>()
function complain(text: string, handle: View['handle']) {
  const complaint = `${text}, in ${placeOf(handle)}`
  if (!complaints.has(complaint)) host.fail(complaint)
  complaints.add(complaint)
}

const WEB_VALUE = /^-?[\d.]+(px|vh|vw|rem|em)$|^calc\(|^var\(/

/** What a browser forgives and Android doesn't. */
function checkValue(place: string, value: unknown, handle: View['handle'], depth = 0) {
  const isNoSize = typeof value === 'number' && !Number.isFinite(value)
  if (isNoSize || (typeof value === 'string' && WEB_VALUE.test(value)))
    complain(`A view has ${place}: ${value}`, handle)
  if (value && typeof value === 'object' && depth < 3)
    for (const [key, inner] of Object.entries(value)) checkValue(`${place}.${key}`, inner, handle, depth + 1)
}

function checkProps(name: string, props: object = {}, handle: View['handle']) {
  if (!/^(RNSVG|RCTRawText)/.test(name)) checkValue(name, props, handle) // drawings and sentences may have units
}

function checkTexts(view: View) {
  for (const child of view.children) {
    if (child.name === 'RCTRawText' && !view.name.includes('Text'))
      complain(`A text outside of <Text>: "${child.props.text}"`, view.handle)
    checkTexts(child)
  }
}

/** Such a view is a stop, but Android gives it no click: a screen reader then taps whatever lies in its middle. */
function checkPress({ props, handle }: View) {
  const isOffered = props.accessible && props.onClick && !props.accessibilityState?.disabled
  if (isOffered && props.focusable === false)
    complain(`A screen reader finds "${props.accessibilityLabel}" and can't press it`, handle)
}

const laidOut = new WeakSet<object>()

/** Tells each view its size once, as after its first layout. */
function layOut() {
  roots.forEach(views => views.forEach(checkTexts))
  for (const view of findViews()) {
    checkPress(view)
    if (laidOut.has(view.family)) continue
    laidOut.add(view.family)
    const height = Number(view.props.height) || LIST_HEIGHT
    if (view.handle?.memoizedProps?.onLayout)
      fire(view, 'topLayout', { layout: { x: 0, y: 0, width: WIDTH, height } })
    if (view.name === 'RNCSafeAreaProvider') fire(view, 'topInsetsChange', { insets: INSETS, frame: FRAME })
    if (view.name === 'RNSScreen' || view.name === 'RNSScreenStack') {
      fire(view, 'topWillAppear')
      fire(view, 'topAppear')
    }
  }
}

const pages = new WeakMap<object, readonly object[]>()

/**
 * Android lets go of a page only when its way out has ended. One that is taken out and put in elsewhere in one step comes
 * too early: from then on React Native ignores each removal of it, and it lies there until the app is started anew.
 */
function checkPlaces({ family, handle, children }: View) {
  const now = children.filter(({ name }) => name === 'RNSScreen').map(page => page.family)
  const before = pages.get(family)?.filter(page => now.includes(page)) ?? []
  const stayed = now.filter(page => before.includes(page))
  if (stayed.some((page, place) => page !== before[place]))
    complain('A page was moved within its stack', handle)
  if (now.length > 0) pages.set(family, now)
  children.forEach(checkPlaces)
}

const create = (view: Omit<View, 'family'>): Reference => ({ [VIEW]: { ...view, family: {} } })

const clone = ({ [VIEW]: view }: Reference, children: View[], props?: object): Reference => {
  checkProps(view.name, props, view.handle)
  return { [VIEW]: { ...view, children, props: { ...view.props, ...props } } }
}

const contains = (view: View, family: object): boolean =>
  view.family === family || view.children.some(child => contains(child, family))

/** What fills its parent is as high as its layout has said: a screen that turned on its side would be drawn anew. */
const heightOf = ({ [VIEW]: { props } }: Reference) => (props.flex ? LIST_HEIGHT : HEIGHT)
const measure = (view: Reference, done: Action) => done(0, 0, WIDTH, heightOf(view), 0, 0)
const measureInWindow = (view: unknown, done: Action) => done(0, 0, WIDTH, HEIGHT)
const measureLayout = (view: unknown, other: unknown, fail: Action, done: Action) => done(0, 0, WIDTH, HEIGHT)

/** What scripts may ask of a view that is on the screen. */
export const measuring: Record<string, Action> = {
  measure,
  measureInWindow,
  measureLayout,
  isConnected: ({ [VIEW]: { family } }: Reference) =>
    [...roots.values()].flat().some(root => contains(root, family)),
  getChildNodes: ({ [VIEW]: { children } }: Reference) => children.map(({ handle }) => handle),
  getParentNode: () => null,
  getBorderWidth: () => [0, 0, 0, 0],
  getBoundingClientRect: () => [0, 0, WIDTH, HEIGHT],
  getInnerSize: () => [WIDTH, HEIGHT],
  getScrollPosition: () => [0, 0],
  getScrollSize: () => [WIDTH, HEIGHT],
  getTagName: ({ [VIEW]: { name } }: Reference) => `RN:${name}`,
  getTextContent: ({ [VIEW]: view }: Reference) => textOf(view),
  getOffset: () => [null, 0, 0],
  compareDocumentPosition: () => 0,
  hasPointerCapture: () => false,
  linkRootNode: (tag: number) => create({ tag, name: 'RootView', props: {}, handle: null, children: [] }),
}

/** What React draws with: it never changes a view, but hands over a new tree that shares what has stayed. */
export const uiManager = {
  createNode(tag: number, name: string, root: number, props: object, handle: unknown) {
    checkProps(name, props, handle)
    return create({ tag, name, props: props ?? {}, handle, children: [] })
  },
  cloneNode: (node: Reference) => clone(node, node[VIEW].children),
  cloneNodeWithNewChildren: (node: Reference) => clone(node, []),
  cloneNodeWithNewProps: (node: Reference, props: object) => clone(node, node[VIEW].children, props),
  cloneNodeWithNewChildrenAndProps: (node: Reference, props: object) => clone(node, [], props),
  appendChild(parent: Reference, child: Reference) {
    parent[VIEW].children.push(child[VIEW])
    return parent
  },
  createChildSet: (): View[] => [],
  appendChildToSet: (set: View[], child: Reference) => void set.push(child[VIEW]),
  completeRoot(tag: number, set: View[]) {
    set.forEach(checkPlaces)
    roots.set(tag, set)
    changedAt = host.now()
    waiting.forEach(resolve => resolve())
    waiting.clear()
    later(layOut)
  },
  registerEventHandler(handler: typeof dispatch) {
    dispatch = handler
  },
  measure,
  measureInWindow,
  measureLayout,
  getBoundingClientRect: () => [0, 0, WIDTH, HEIGHT],
  getRelativeLayoutMetrics: () => ({ left: 0, top: 0, width: WIDTH, height: HEIGHT }),
  compareDocumentPosition: () => 0,
  findShadowNodeByTag_DEPRECATED: () => null,
  findNodeAtPoint() {},
  configureNextLayoutAnimation() {},
  sendAccessibilityEvent() {},
  setNativeProps() {},
  setIsJSResponder() {},
  unstable_DefaultEventPriority: SOON,
  unstable_DiscreteEventPriority: AT_ONCE,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => urgency,
}
