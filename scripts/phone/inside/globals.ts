/*
 * Lays timers, the text encoder and React Native's hooks into the global object, with the host
 * doing the timing and logging. The app's modules come in through RN$registerCallableModule and
 * are kept by name; call and emit then go the other way, from the phone into the app. Before a
 * module is registered, a call to it does nothing and gives undefined. Timer callbacks and events
 * run under guard, so what they throw reaches host.fail.
 */
import { guard, host, later, ownBytes, type Action, wait } from './host'

/**
 * A missing, negative or unreadable delay counts as 0: undefined becomes NaN and then 0, -5 is
 * lifted to 0, while '20' is read as 20.
 */
const start = (action: Action, delay: unknown, args: unknown[], isRepeated = false) =>
  host.startTimer(() => guard('a timer', () => action(...args)), Math.max(0, Number(delay) || 0), isRepeated)

type ModuleFactory = () => Record<string, Action>
const callable = new Map<string, ModuleFactory>()

/** Calls a module of the app, as the phone's system does. */
export const call = (name: string, method: string, ...args: unknown[]) =>
  callable
    .get(name)?.()
    [method]?.(...args)

export const emit = (name: string, body?: unknown) =>
  guard(`the event ${name}`, () => call('RCTDeviceEventEmitter', 'emit', name, body))

/** Something lies in front of the app for a moment: another one, or a question of the system. */
export async function coverApp() {
  // The app has 500 ms in the background to react before it hears that it is active again.
  emit('appStateDidChange', { app_state: 'background' })
  await wait(500)
  emit('appStateDidChange', { app_state: 'active' })
}

const LEVELS = ['debug', 'info', 'warn', 'error']

/** What the engine and React Native's native side lay into the global object before any script runs. */
export function installGlobals() {
  Object.assign(globalThis, {
    window: globalThis,
    global: globalThis,
    self: globalThis,
    setTimeout: (action: Action, delay?: number, ...args: unknown[]) => start(action, delay, args),
    setInterval: (action: Action, delay?: number, ...args: unknown[]) => start(action, delay, args, true),
    setImmediate: (action: Action, ...args: unknown[]) => start(action, 0, args),
    requestAnimationFrame: (action: Action) => later(() => action(host.now()), 16),
    clearTimeout: host.stopTimer,
    clearInterval: host.stopTimer,
    clearImmediate: host.stopTimer,
    cancelAnimationFrame: host.stopTimer,
    TextEncoder: class {
      encoding = 'utf-8'
      encode = (text = '') => ownBytes(host.toBytes(String(text)))
    },
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    nativePerformanceNow: host.now,
    // The level is a place in LEVELS, so level 2 is logged with "warn: " in front.
    nativeLoggingHook: (message: string, level: number) => host.log(`${LEVELS[level]}: ${message}`),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException(error: unknown, isFatal: boolean) {
      host.fail(isFatal ? 'An exception that closes the app' : 'An error that the app has reported', error)
      return true
    },
    // Keeps the factory without running it: call runs it each time, and a later registration of
    // the same name replaces it.
    RN$registerCallableModule: (name: string, factory: ModuleFactory) => void callable.set(name, factory),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({
      NativeProps: {},
      bubblingEventTypes: {},
      directEventTypes: {},
    }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    __nativeComponentRegistry__hasComponent: () => true,
  })
}
