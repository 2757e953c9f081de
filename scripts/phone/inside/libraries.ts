/*
 * Answers for the native side of storage, network state, gestures, files and animation libraries.
 * The table at the end goes to getModule, which lays these functions over its empty defaults. Both
 * kinds of storage read and write host.memory, so their values outlive the app, while listeners
 * last only as long as the store object they were added to. Some libraries get little from the
 * table itself: their install function puts a further object into the global one, and they work
 * with that from then on.
 */
import { copyStream } from './files'
import { createModule, host, type Action } from './host'
import { FRAME, INSETS } from './views'
import { worklets } from './worklets'

const connection = {
  type: 'wifi',
  isConnected: true,
  isInternetReachable: true,
  isWifiEnabled: true,
  details: { isConnectionExpensive: false },
}

type Done = (errors: null, values?: unknown) => void

/**
 * Each function answers through its callback before it returns, with null in the place of the
 * errors. A key that isn't stored still gets its pair: asking for a and b when only a is there
 * gives [['a', '1'], ['b', null]].
 */
const asyncStorage: Record<string, Action> = {
  multiGet: (keys: string[], done: Done) =>
    done(
      null,
      keys.map(key => [key, host.memory.asyncStorage.get(key) ?? null]),
    ),
  multiSet(pairs: [string, string][], done: Done) {
    for (const [key, value] of pairs) host.memory.asyncStorage.set(key, value)
    done(null)
  },
  multiRemove(keys: string[], done: Done) {
    for (const key of keys) host.memory.asyncStorage.delete(key)
    done(null)
  },
  getAllKeys: (done: Done) => done(null, [...host.memory.asyncStorage.keys()]),
  clear(done: Done) {
    host.memory.asyncStorage.clear()
    done(null)
  },
}

/** The fast store, which answers at once. */
function createStore({ id }: { id: string }) {
  // The map itself is shared, not copied: two stores created with the same id see each other's
  // values at once. A new map has to be put back into memory, or its values would be lost with
  // this object.
  const values = host.memory.stores.get(id) ?? new Map<string, string | number | boolean>()
  host.memory.stores.set(id, values)
  const listeners = new Set<(key: string) => void>()
  const changed = (key: string) => listeners.forEach(listener => listener(key))
  const get = (type: string) => (key: string) => {
    // A value is given out only as the type it was stored with: after set('n', 5), getNumber('n')
    // gives 5 and getString('n') gives undefined.
    const value = values.get(key)
    return typeof value === type ? value : undefined
  }
  return createModule('fast store', {
    id,
    getString: get('string'),
    getNumber: get('number'),
    getBoolean: get('boolean'),
    contains: (key: string) => values.has(key),
    getAllKeys: () => [...values.keys()],
    set(key: string, value: string | number | boolean) {
      values.set(key, value)
      changed(key)
    },
    remove(key: string) {
      // Listeners hear of the key even if it wasn't there; only the result tells the two cases
      // apart.
      const wasThere = values.delete(key)
      changed(key)
      return wasThere
    },
    clearAll: () => values.clear(),
    trim() {},
    checkContentChanged() {},
    addOnValueChangedListener(listener: (key: string) => void) {
      listeners.add(listener)
      return { remove: () => listeners.delete(listener) }
    },
  })
}

/**
 * Factories by name, so that each createHybridObject call makes a new object.
 */
const hybridObjects: Record<string, () => object> = {
  MMKVPlatformContext: () => ({
    getBaseDirectory: () => '/data/user/0/com.quorvelle.mobile/files',
    getAppGroupDirectory: () => undefined,
  }),
  MMKVFactory: () => ({
    defaultMMKVInstanceId: 'mmkv.default',
    initializeMMKV() {},
    createMMKV: createStore,
  }),
}

const nothing = () => {}

const reanimated: Record<string, Action> = {
  getStaticFeatureFlag: () => false,
  getSettledUpdates: () => [],
  registerEventHandler: () => 1,
  subscribeForKeyboardEvents: () => 1,
  registerSensor: () => -1,
  getViewProp: async () => null,
}

const install = (name: string, value: object) => {
  Object.assign(globalThis, { [name]: value })
  return true
}

/** What the libraries answer that are neither React Native's nor Expo's. Functions that aren't here do nothing. */
export const libraries: Record<string, Record<string, Action>> = {
  RNCNetInfo: { getCurrentState: async () => connection },
  RNCAsyncStorage: asyncStorage,
  RNCSafeAreaContext: {
    getConstants: () => ({ initialWindowMetrics: { insets: INSETS, frame: FRAME } }),
  },
  RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
  ReactNativeBlobUtil: { getConstants: () => ({ CacheDir: '/data/cache' }), cp: copyStream },
  // These lay their own objects into the global one.
  NitroModules: {
    // Here void drops the true that install returns, so the caller gets undefined; the two modules
    // below pass the true on.
    install: () =>
      void install('NitroModulesProxy', {
        version: '0',
        buildType: 'release',
        createHybridObject: (name: string) => hybridObjects[name]?.(),
        hasHybridObject: (name: string) => name in hybridObjects,
        isHybridObject: () => true,
      }),
  },
  WorkletsModule: { installTurboModule: () => install('__workletsModuleProxy', worklets) },
  ReanimatedModule: {
    // Any name that isn't in reanimated gives a function that does nothing, so the library can
    // call its whole interface without each function being listed.
    installTurboModule: () =>
      install(
        '__reanimatedModuleProxy',
        new Proxy(reanimated, { get: (target, name: string) => target[name] ?? nothing }),
      ),
  },
}
