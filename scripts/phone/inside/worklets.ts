/*
 * Plays the native module of the worklets library, with both sides in one engine. What crosses
 * over is wrapped in a `Parcel` and opened on arrival, while worklets are rebuilt from their texts
 * so that their globals are those of `second`. Work for the second side goes through `run`, which
 * empties its microtask queue afterwards; calls to the app go back through `callApp`, on a timer.
 */
import { host, later, type Action } from './host'

/**
 * Animations and gestures run in a second engine on a phone, which gets copies of functions and values. Here the second
 * engine is this one, with a global object of its own; functions are made anew from their texts, as there.
 */

/** What has been handed over, to be opened on the other side. */
class Parcel {
  __serializableRef = true
  constructor(readonly open: () => any) {
    // Hidden from `Object.assign`, which would otherwise replace the opener of the outer parcel in
    // `createSynchronizable` with that of the inner one, which yields undefined.
    Object.defineProperty(this, 'open', { enumerable: false })
  }
}

const open = (value: unknown) => (value instanceof Parcel ? value.open() : value)
const openAll = (object: object) =>
  Object.fromEntries(Object.entries(object).map(([key, value]) => [key, open(value)]))

/** The same on both sides. */
const pack = (value: unknown) => new Parcel(() => value)

/** A copy, made when it is first asked for. */
function packCopy(copy: () => unknown) {
  // Held in an object so that a copy that is itself undefined still counts as made. Opening the
  // parcel again gives the same object, not a second copy.
  let made: { value: unknown } | undefined
  return new Parcel(() => (made ??= { value: copy() }).value)
}

/** The second engine makes its own of these. */
const OWN_GLOBALS = [
  'console',
  ...['queueMicrotask', 'requestAnimationFrame', 'cancelAnimationFrame', 'setTimeout', 'clearTimeout'],
  ...['setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'],
]

const functions: Record<string, Action> = {
  __nativeRequestAnimationFrame: (action: Action) => later(() => run(() => action(host.now())), 16),
  _scheduleTimeoutCallback: (delay: number, id: number) =>
    later(() => run(() => second.__runTimeoutCallback(id)), delay),
  _getAnimationTimestamp: host.now,
  _log: host.log,
  _toString: String,
  _measure: () => null,
  ...Object.fromEntries(
    [
      ...['_updateProps', '_dispatchCommand', '_obtainProp', '_setGestureState', '_notifyAboutProgress'],
      ...['_notifyAboutEnd', '_maybeFlushUIUpdatesQueue', '_beginSection', '_endSection'],
    ].map(name => [name, () => {}]),
  ),
  ...Object.fromEntries(
    ['String', 'Number', 'Boolean', 'BigInt', 'HostObject', 'Synchronizable', 'Worklet', 'Initializer'].map(
      kind => [`_createSerializable${kind}`, pack],
    ),
  ),
  _createSerializableUndefined: () => pack(undefined),
  _createSerializableNull: () => pack(null),
  _createSerializableObject: (object: object) => packCopy(() => openAll(object)),
  _createSerializableArray: (list: unknown[]) => packCopy(() => list.map(open)),
}

/**
 * What isn't listed here is inherited from the first side, such as `Math`. The undefined entries
 * hide the first side's timers and console until the second side sets its own.
 */
const second = Object.create(
  globalThis,
  Object.getOwnPropertyDescriptors({
    ...Object.fromEntries(OWN_GLOBALS.map(name => [name, undefined])),
    ...functions,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __frameTimestamp: undefined,
    __serializer: undefined,
    __callMicrotasks: undefined,
    _microtaskQueueFinalizers: undefined,
  }),
)
// Without these, a lookup through `globalThis` would lead by inheritance to the first side's
// object.
second.globalThis = second.global = second

/**
 * Microtasks run after the action, and not if it throws. Until the second side has set
 * `__callMicrotasks`, there is nothing to call.
 */
function run(action: () => unknown) {
  const answer = action()
  second.__callMicrotasks?.()
  return answer
}
const runLater = (action: () => unknown) => void later(() => run(action))

/**
 * Bare names in a worklet would otherwise find the first side's functions. The timers are looked
 * up on `second` at each call, as they are undefined at first; the native functions are read when
 * the worklet is called.
 */
const GLOBALS_BY_NAME = [
  ...OWN_GLOBALS.slice(1).map(name => `const ${name} = (...all) => second.${name}(...all);`),
  ...Object.keys(functions).map(name => `const ${name} = second.${name};`),
].join('')

const made = new Map<string, Action>()
/**
 * Functions of the same text are made once. The line break before the closing bracket keeps a
 * trailing `//` comment in the text from swallowing it.
 */
function makeFunction(code: string) {
  const known = made.get(code)
  if (known) return known
  const wrapped = `${GLOBALS_BY_NAME} return (${code}\n)`
  const action: Action = new Function('second', 'globalThis', 'global', wrapped)(second, second, second)
  made.set(code, action)
  return action
}

function toWorklet(copy: Record<string, any>) {
  // Binding yields a new function for each copy, so the properties assigned below don't land on
  // the one that `made` shares. `_recur` is set first and so reaches the function too.
  const action = makeFunction(copy.__initData.code).bind(copy)
  copy._recur = action
  return Object.assign(action, copy)
}

/** A function of the app that the second engine may call, but only by way of the first. */
function packAppFunction(action: Action) {
  const remote = () => {
    throw new Error(`An animation has called ${action.name || 'a function'} of the app directly`)
  }
  return pack(Object.assign(remote, { __remoteFunction: true, __onRn: action }))
}
/**
 * The values are read when the timer fires, not at the call. A function without `__onRn` is called
 * itself.
 */
const callApp = (action: Action & { __onRn?: Action }, readValues: () => unknown[]) =>
  void later(() => (action.__onRn ?? action)(...readValues()))

const runSync = (action: unknown) => run(() => open(open(action)()))

/** A value that both sides read and write. */
function createSynchronizable(value: unknown) {
  let own = open(value)
  const shared = Object.assign(pack(undefined), {
    __synchronizableRef: true,
    getDirty: () => own,
    getBlocking: () => own,
    // A function is applied to the current value and not stored: with 3 held, `n => n + 1` leaves
    // 4.
    setBlocking(next: unknown) {
      own = typeof next === 'function' ? next(own) : next
    },
    lock() {},
    unlock() {},
  })
  // The outer parcel and what it opens to have the same methods over one `own`, so a write on
  // either side shows on both.
  return Object.assign(new Parcel(() => shared), { __synchronizableRef: true }, shared)
}
type Synchronizable = ReturnType<typeof createSynchronizable>

export const worklets: Record<string, Action> = {
  loadUnpackers() {},
  setDynamicFeatureFlag() {},
  getStaticFeatureFlag: () => false,
  createSerializableString: pack,
  createSerializableNumber: pack,
  createSerializableBoolean: pack,
  createSerializableBigInt: pack,
  createSerializableHostObject: pack,
  createSerializableArrayBuffer: pack,
  createSerializableUndefined: () => pack(undefined),
  createSerializableNull: () => pack(null),
  createSerializableObject: (object: object) => packCopy(() => openAll(object)),
  createSerializableTurboModuleLike: (object: object) => packCopy(() => openAll(object)),
  createSerializableArray: (list: unknown[]) => packCopy(() => list.map(open)),
  createSerializableMap: (keys: unknown[], values: unknown[]) =>
    packCopy(() => new Map(keys.map((key, index) => [open(key), open(values[index])]))),
  createSerializableSet: (values: unknown[]) => packCopy(() => new Set(values.map(open))),
  createSerializableError: (name: string, message: string) =>
    pack(Object.assign(new Error(message), { name })),
  createSerializableRegExp: (pattern: string, flags: string) => pack(new RegExp(pattern, flags)),
  createSerializableInitializer: (object: { __init: unknown }) => packCopy(() => open(object.__init)()),
  createSerializableNonWorkletFunction: packAppFunction,
  createSerializableWorklet: (object: object) => packCopy(() => toWorklet(openAll(object))),
  createSerializableLEGACY: (object: object) =>
    packCopy(() => {
      const copy = openAll(object)
      // Only a copy with a hash is turned into a function; others stay plain objects.
      return copy.__workletHash === undefined ? copy : toWorklet(copy)
    }),
  createCustomSerializable: (data: unknown, type: number) =>
    packCopy(() => (globalThis as any).__customSerializationRegistry[type].unpack(open(data))),
  registerCustomSerializable() {},
  createShareable: (runtime: unknown, initial: unknown, isAtOnce: boolean, decorate: unknown) =>
    packCopy(() => {
      const shared = { isHost: true, __shareableRef: true, value: open(initial) }
      // Without a decorator, or if it returns nothing, the plain object is used.
      return open(decorate)?.(shared) ?? shared
    }),
  createSynchronizable,
  synchronizableGetDirty: (shared: Synchronizable) => shared.getDirty(),
  synchronizableGetBlocking: (shared: Synchronizable) => shared.getBlocking(),
  synchronizableSetBlocking: (shared: Synchronizable, value: unknown) => shared.setBlocking(open(value)),
  // The whole list runs in one go, so microtasks wait until its last action is done.
  scheduleOnUI: (list: unknown) => runLater(() => open(list).forEach((action: Action) => action())),
  // There is one second engine, so the runtime asked for makes no difference.
  scheduleOnRuntime: (runtime: unknown, action: unknown) => runLater(() => open(action)()),
  scheduleOnRuntimeWithId: (runtime: unknown, action: unknown) => runLater(() => open(action)()),
  runOnUISync: runSync,
  runOnRuntimeSync: (runtime: unknown, action: unknown) => runSync(action),
  runOnRuntimeSyncWithId: (runtime: unknown, action: unknown) => runSync(action),
  scheduleOnRN: (action: Action, args: unknown) =>
    callApp(action, () => (args === undefined ? [] : open(args))),
  handlePromise: (settle: Action, value: unknown) => callApp(settle, () => [open(value)]),
  createWorkletRuntime: (name: string) => ({ name }),
  getUIRuntimeHolder: () => ({}),
  getUISchedulerHolder: () => ({}),
  reportFatalErrorOnJS: (message: string, stack: string) =>
    host.fail('An exception in an animation', { stack: `${message}\n${stack}` }),
}
Object.defineProperty(second, '__workletsModuleProxy', { value: worklets })
