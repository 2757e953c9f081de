import { call, emit } from './globals'
import { emitFrom } from './expo'
import { host, wait } from './host'
import { allViews, fire, textOf, type View } from './views'

type Name = string | RegExp

const isNamed = (view: View, name: Name) => {
  const text = (view.props.accessibilityLabel ?? textOf(view)).trim()
  return typeof name === 'string' ? text === name : name.test(text)
}

const texts = () =>
  allViews()
    .filter(view => view.name === 'RCTRawText')
    .map(view => view.props.text)

async function until<Found>(find: () => Found | undefined, what: string): Promise<Found> {
  for (const end = host.now() + LONGEST_WAIT; host.now() < end; await wait(30)) {
    const found = find()
    if (found) return found
  }
  throw new Error(`${what} never came. The screen says: ${texts().join(' | ')}`)
}
const LONGEST_WAIT = 15_000

/** The last one lies on top. A tab counts only where nothing else has the name. */
function findPressable(name: Name) {
  const found = allViews().filter(
    view => (view.props.onClick || view.props.accessibilityRole) && isNamed(view, name),
  )
  return found.findLast(view => view.props.accessibilityRole !== 'tab') ?? found.at(-1)
}

async function touch(view: View) {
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
  await wait(60)
  fire(view, 'topTouchEnd', { ...touches(host.now()), touches: [], targetTouches: [] })
  await wait(50)
}

const names = () =>
  allViews()
    .filter(view => view.props.onClick || view.props.accessibilityRole)
    .map(view => (view.props.accessibilityLabel ?? textOf(view)).trim().replace(/\n/g, ' ').slice(0, 60))

/** What a person does with the phone. */
export const hand = {
  open: () =>
    call('AppRegistry', 'runApplication', 'main', { rootTag: 1, initialProps: {}, fabric: true }, 1),
  texts,
  names,
  wait,
  has: (name: Name) => findPressable(name) !== undefined,
  see: (name: Name) =>
    until(() => allViews().find(view => view.name.includes('Text') && isNamed(view, name)), `"${name}"`),
  press: async (name: Name) => touch(await until(() => findPressable(name), `The button "${name}"`)),
  async type(name: Name, text: string) {
    const isField = (view: View) =>
      view.name.includes('TextInput') && (isNamed(view, name) || view.props.placeholder === name)
    const field = await until(() => allViews().find(isField), `The field "${name}"`)
    fire(field, 'topFocus')
    fire(field, 'topChange', { text, eventCount: 1 })
    await wait(50)
    fire(field, 'topEndEditing', { text })
    fire(field, 'topBlur')
    await wait(50)
  },
  async goBack() {
    emit('hardwareBackPress')
    await wait(400)
  },
  /** Another app opens a link while this one runs: React Native and Expo are both told. */
  openLink(url: string) {
    host.link = url
    emit('url', { url })
    emitFrom('ExpoLinking', 'onURLReceived', { url })
  },
}
export type Hand = typeof hand
