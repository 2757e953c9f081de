import { countWork } from './counter'
import { call, coverApp, emit } from './globals'
import { createId, emitFrom } from './expo'
import { host, later, wait, type Action } from './host'
import { alert } from './reactNative'
import { fire, FRAME, nextChange, restingFor, shownViews, textOf, type View } from './views'

type Name = string | RegExp

/** The icon font's letters, which nobody reads out. */
const GLYPHS = /[\ue000-\uf8ff]/g

const isNamed = (view: View, name: Name) => {
  const text = (view.props.accessibilityLabel ?? textOf(view).replace(GLYPHS, '')).trim()
  return typeof name === 'string' ? text === name : name.test(text)
}

const texts = () =>
  shownViews()
    .filter(view => view.name === 'RCTRawText')
    .map(view => view.props.text)

async function until<Found>(find: () => Found | undefined, what: string): Promise<Found> {
  for (const end = host.now() + LONGEST_WAIT; host.now() < end; await nextChange(30)) {
    const found = find()
    if (found) return found
  }
  throw new Error(`${what} never came. The screen ends with: ${texts().join(' | ').slice(-600)}`)
}
const LONGEST_WAIT = 15_000

const LONG_REST = 1500

const findPressables = (name: Name) =>
  shownViews()
    .filter(({ props }) => props.onClick || (props.accessibilityRole ?? 'none') !== 'none')
    .filter(view => isNamed(view, name))
const isTab = (view: View) => view.props.accessibilityRole === 'tab'

/** The last one lies on top. */
const findButton = (name: Name) => findPressables(name).findLast(view => !isTab(view))
const findTab = (name: Name) => findPressables(name).findLast(isTab)

/** Nobody aims at what still moves. Some screens never rest. */
async function aim(find: () => View | undefined, what: string) {
  await until(find, what)
  for (let patience = 0; restingFor() < 150 && patience < 20; patience++) await wait(50)
  return until(find, what)
}

/** A phone that lags hands the last letters over together with the press after them: the app draws nothing in between. */
async function touch(view: View) {
  const isLagging = !!lastLetters
  finishWriting()
  const finger = {
    identifier: 0,
    pageX: 10,
    pageY: 10,
    locationX: 10,
    locationY: 10,
    target: view.tag,
    force: 1,
  }
  const touches = (timestamp: number) => {
    const touch = { ...finger, timestamp }
    return { ...touch, touches: [touch], changedTouches: [touch], targetTouches: [touch] }
  }
  fire(view, 'topTouchStart', touches(host.now()))
  if (!isLagging) await wait(60)
  fire(view, 'topTouchEnd', { ...touches(host.now()), touches: [], targetTouches: [] })
  await wait(50)
}

const isField = (view: View, name: Name) =>
  view.name.includes('TextInput') && (isNamed(view, name) || view.props.placeholder === name)

const findDialog = () => shownViews().findLast(view => view.name.endsWith('ModalHostView'))

const tellOfLine = (isConnected: boolean) =>
  emit('netInfo.networkStatusDidChange', {
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    isInternetReachable: isConnected,
    details: null,
  })

const KEYBOARD_HEIGHT = 291

const tellOfKeyboard = (event: 'keyboardDidShow' | 'keyboardDidHide', height: number) =>
  emit(event, {
    endCoordinates: { screenX: 0, screenY: FRAME.height - height, width: FRAME.width, height },
    easing: 'keyboard',
    duration: 0,
  })

/** The field that the keyboard writes in. It stays up while people press something else, and that press has to count. */
let writtenIn: View | undefined

/** Brings the second half of what was typed, which is still on its way to the app. */
let lastLetters: Action | undefined

function finishWriting() {
  lastLetters?.()
  lastLetters = undefined
}

function stopWriting() {
  finishWriting()
  if (!writtenIn) return
  const field = writtenIn
  writtenIn = undefined
  fire(field, 'topEndEditing')
  fire(field, 'topBlur')
  tellOfKeyboard('keyboardDidHide', 0)
}

/** Waits for what people see, once everything is there that they have typed. */
function look<Found>(find: () => Found | undefined, what: string) {
  finishWriting()
  return until(find, what)
}

/** What the app has a view do. */
export function obey(_view: unknown, command: string) {
  if (command === 'blur') later(stopWriting)
}

let rootTag = 1

/** What a person does with the phone. */
export const hand = {
  open: () => call('AppRegistry', 'runApplication', 'main', { rootTag, initialProps: {}, fabric: true }, 1),
  /**
   * Comes back to the app after a change of the system's font size or language, by a link if one is given: Android draws
   * it anew, while its scripts have gone on.
   */
  async reopen(link: string | null = null) {
    const { RN$stopSurface } = globalThis as unknown as { RN$stopSurface: (tag: number) => void }
    RN$stopSurface(rootTag)
    await wait(300)
    host.link = link
    rootTag += 10 // as Android counts them
    hand.open()
  },
  wait,
  /** For another app, and back. */
  leave: coverApp,
  /** Into a tunnel, and out of it again. */
  async passTunnel(meanwhile: () => Promise<unknown>) {
    const { ask } = host
    host.ask = async () => {
      throw new Error('Unable to resolve host')
    }
    tellOfLine(false)
    await meanwhile()
    host.ask = ask
    tellOfLine(true)
  },
  /**
   * Through a place where each answer breaks off halfway. Expo's library then hands over what it could unpack as if that
   * were all, and without its length: the beginning if the app has asked for gzip itself, and often nothing if it has not.
   */
  async passBadPlace(meanwhile: () => Promise<unknown>) {
    const { ask } = host
    host.ask = async question => {
      const { body, headers, ...answer } = await ask(question)
      const isGzip = new Map(question.headers).get('Accept-Encoding') === 'gzip'
      return {
        ...answer,
        headers: headers.filter(([name]) => name !== 'content-length'),
        body: body.subarray(0, isGzip ? body.length / 2 : 0),
      }
    }
    await meanwhile()
    host.ask = ask
  },
  countWork,
  /** Waits until nothing has changed on the screen for a while. */
  async rest() {
    while (restingFor() < LONG_REST) await wait(100)
  },
  see: (name: Name) =>
    look(() => shownViews().find(view => view.name.includes('Text') && isNamed(view, name)), `"${name}"`),
  seeButton: (name: Name) => look(() => findButton(name), `The button "${name}"`),
  press: async (name: Name) => touch(await aim(() => findButton(name), `The button "${name}"`)),
  /** Presses a button of the dialog that Android draws by itself. */
  async answer(button: string) {
    await until(() => alert.close, 'A dialog of the system')
    alert.press?.(button)
  },
  /** One that the bar has no room for is found under "More". */
  async openTab(name: string) {
    await until(() => findTab('More'), 'The bar with the tabs')
    const tab = findTab(name)
    if (tab) return touch(tab)
    await touch(findTab('More')!)
    await until(() => findButton('Close'), 'The sheet with more tabs')
    await hand.press(name)
  },
  async type(name: Name, text: string) {
    const field = await until(() => shownViews().find(view => isField(view, name)), `The field "${name}"`)
    stopWriting()
    writtenIn = field
    fire(field, 'topFocus')
    tellOfKeyboard('keyboardDidShow', KEYBOARD_HEIGHT)
    const half = text.slice(0, text.length / 2)
    if (half) fire(field, 'topChange', { text: half, eventCount: 1 })
    lastLetters = () => fire(field, 'topChange', { text, eventCount: 2 })
    await wait(100)
  },
  /** Waits until that is written in the field, and nothing lies over it. */
  seeWritten: (name: Name, text: string) =>
    look(
      () => !findDialog() && shownViews().find(view => isField(view, name) && view.props.text === text),
      `"${text}" in the field "${name}"`,
    ),
  seeNoKeyboard: () => until(() => !writtenIn, 'A screen without the keyboard'),
  /** Android tells the dialog that lies on top, and the app only where there is none. */
  async goBack() {
    stopWriting() // the keyboard takes the first press
    await wait(300) // what still comes up doesn't go yet
    const dialog = findDialog()
    if (dialog) fire(dialog, 'topRequestClose')
    else emit('hardwareBackPress')
    await wait(400)
  },
  /** Whoever takes the phone over must not find what was read, picked or photographed. */
  seeNoFiles: () =>
    until(() => ![...host.memory.files.keys()].some(uri => uri.startsWith('file:')), 'A phone without files'),
  /** Another app opens a link while this one runs: React Native and Expo are both told. */
  openLink(url: string) {
    host.link = url
    emit('url', { url })
    emitFrom('ExpoLinking', 'onURLReceived', { url })
  },
  /** One that came while the app was open. */
  tapNotification(url: string) {
    const request = { identifier: createId(), content: { title: 'News', body: null, data: { url } } }
    emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', { notification: { request } })
  },
}
export type Hand = typeof hand
