/*
 * Holds the answers of React Native's own native modules and builds the modules from them.
 * getModule takes the function names from the host, gives each an empty function, lays the answers
 * over these and wraps the result with createModule, once for each name. Most answers are fixed
 * values; animations and idle callbacks go through later, so they finish on the host's timers. A
 * system dialog is kept in alert, where code that plays the person can press a button or close it.
 */
import { createModule, host, later, type Action } from './host'
import { measuring } from './views'

const constants = (values: object) => ({ getConstants: () => values })

/**
 * In physical pixels: 1080 / 2.625 is about 411.4 and 2400 / 2.625 about 914.3, which FRAME rounds
 * up to 412 and 915. The scale also has to agree with the density, as 420 / 160 = 2.625. Change
 * them together.
 */
const SCREEN = { width: 1080, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 }

/** The question that Android shows at the moment, and how to answer it. */
export const alert: { text?: string; press?: (button: string) => void; close?: () => void } = {}

interface AlertOptions {
  title?: string
  message?: string
  buttonPositive?: string
  buttonNegative?: string
  buttonNeutral?: string
}

/** What React Native's own modules answer. Functions that aren't here do nothing. */
export const reactNative: Record<string, Record<string, Action>> = {
  PlatformConstants: constants({
    isTesting: false,
    isDisableAnimations: false,
    reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
    Version: 35,
    Release: '15',
    Model: 'Pixel 8',
    Brand: 'google',
    Manufacturer: 'Google',
    uiMode: 'normal',
  }),
  DeviceInfo: constants({
    Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
    isEdgeToEdge: true,
  }),
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_GB' }),
  StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  ToastAndroid: constants({ SHORT: 0, LONG: 1 }),
  BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'com.quorvelle.mobile.blobs' }),
  AppState: {
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: done => done({ app_state: 'active' }),
  },
  Appearance: { getColorScheme: () => 'light' },
  AccessibilityInfo: {
    isReduceMotionEnabled: done => done(false),
    isTouchExplorationEnabled: done => done(false),
    isAccessibilityServiceEnabled: done => done(false),
    isInvertColorsEnabled: done => done(false),
    isHighTextContrastEnabled: done => done(false),
    isGrayscaleEnabled: done => done(false),
    getRecommendedTimeoutMillis: (milliseconds, done) => done(milliseconds),
  },
  IntentAndroid: { getInitialURL: async () => host.link, canOpenURL: async () => true },
  PermissionsAndroid: { checkPermission: async () => false, requestPermission: async () => 'granted' },
  ImageLoader: {
    getSize: async () => ({ width: 10, height: 10 }),
    getSizeWithHeaders: async () => ({ width: 10, height: 10 }),
    prefetchImage: async () => true,
    queryCache: async () => ({}),
  },
  DialogManagerAndroid: {
    ...constants({
      buttonClicked: 'buttonClicked',
      dismissed: 'dismissed',
      buttonPositive: -1,
      buttonNegative: -2,
      buttonNeutral: -3,
    }),
    // There is one dialog at a time: one that is still open is answered as dismissed before the
    // new one takes its place.
    showAlert(options: AlertOptions, fail: Action, answer: Action) {
      alert.close?.()
      // Clears close before answering, since the answer may open the next dialog at once, and
      // clearing afterwards would wipe out that one's close. A set close is also the sign that a
      // dialog is open.
      const end = (...outcome: unknown[]) => {
        alert.close = undefined
        answer(...outcome)
      }
      alert.text = [options.title, options.message].filter(Boolean).join(' ')
      alert.close = () => end('dismissed')
      // The label is compared with the positive button first, then the negative one; any other
      // text counts as the neutral button, -3, even if the dialog has no such label.
      alert.press = button =>
        end(
          'buttonClicked',
          button === options.buttonPositive ? -1 : button === options.buttonNegative ? -2 : -3,
        )
    },
  },
  // An animation that the phone runs by itself is over after its time.
  NativeAnimatedModule: {
    // Frames are counted at 60 a second: 30 of them end after 30 * 1000 / 60 = 500 ms, and an
    // animation without frames after 300 ms. One with -1 iterations repeats for ever, so its done
    // is never called.
    startAnimatingNode(id, node, { toValue = 0, frames, iterations }, done) {
      if (iterations !== -1)
        later(() => done({ finished: true, value: toValue }), frames ? (frames.length * 1000) / 60 : 300)
    },
    getValue: (tag, done) => done(0),
  },
  NativeMicrotasksCxx: { queueMicrotask: action => void Promise.resolve().then(() => action()) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: action => later(() => action({ didTimeout: false, timeRemaining: () => 20 }), 20),
    cancelIdleCallback: host.stopTimer,
  },
  NativePerformanceCxx: {
    now: host.now,
    timeOrigin: () => 0,
    mark: host.now,
    measure: () => [host.now(), 0],
    getEntries: () => [],
    getSupportedPerformanceEntryTypes: () => [],
    getReactNativeStartupTiming: () => ({}),
    getSimpleMemoryInfo: () => ({}),
    createObserver: () => ({}),
  },
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(host.functions.flags).map(([name, value]) => [name, () => value]),
  ),
  NativeDOMCxx: measuring,
}

/**
 * Keeps null as well, which is why getModule asks has and not get: a missing module is looked up
 * only once.
 */
const made = new Map<string, object | null>()

/** Looks a native module up as the app does: null where the phone has none of that name. */
export function getModule(name: string, answers: Record<string, Action> | undefined) {
  // The host's list decides whether a module exists: a name without a list gives null even if
  // answers were written for it. Answers come last in the spread so that they replace the empty
  // functions. They count only at the first lookup; later ones get the same object back.
  const names = host.functions.others[name]
  if (!made.has(name))
    made.set(
      name,
      names
        ? createModule(name, {
            ...Object.fromEntries(names.map(key => [key, () => undefined])),
            ...answers,
          })
        : null,
    )
  return made.get(name)
}
