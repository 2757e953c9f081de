import { createId, emitFrom } from './expo'
import { NativeRequest, NativeResponse } from './fetch'
import { downloadFileAsync, FileSystemDirectory, FileSystemFile, folders, pick, pickersFolder } from './files'
import { coverApp } from './globals'
import { host, later } from './host'
import { alert } from './reactNative'

/** What isn't granted yet is so once it has been asked for. */
function permissions(names: string[], status = 'undetermined') {
  // Built anew at each call, since `status` changes. All names of one `permissions` call share it:
  // asking for the camera in ExponentImagePicker grants its media library too, but not ExpoCamera,
  // which has a status of its own.
  const answer = () => ({
    status,
    granted: status === 'granted',
    canAskAgain: true,
    expires: 'never',
    android: { accuracy: 'fine', importance: 3 },
  })
  // The name goes in the middle: 'CameraPermissions' gives getCameraPermissionsAsync and
  // requestCameraPermissionsAsync.
  return Object.fromEntries(
    names.flatMap(name => [
      [`get${name}Async`, async () => answer()],
      [
        `request${name}Async`,
        async () => {
          // The status changes after this wait, so whoever asks in the meantime still gets the old
          // one.
          await coverApp()
          status = 'granted'
          return answer()
        },
      ],
    ]),
  )
}

/** At the door of the local platform's first office. */
const findPosition = () => ({
  coords: { latitude: 40.4249, longitude: -3.7065, accuracy: 8, altitude: 650, heading: 0, speed: 0 },
  timestamp: Date.now(),
  mocked: false,
})

/**
 * Taken once, when this module loads: the functions below go on using this very object, so it has
 * to be changed in place and not replaced.
 */
const { memory } = host
const readSecret = (key: string) => memory.secrets.get(key) ?? null
/** From Android 12 on, the keystore may be busy for a moment: here, for the first who has something decrypted. */
let isKeystoreBusy = true
const decrypt = async (key: string) => {
  // A key without a value gives null and doesn't use up the busy moment. The flag falls before the
  // error is thrown, so a second try succeeds. The synchronous read skips all this.
  if (!isKeystoreBusy || !memory.secrets.has(key)) return readSecret(key)
  isKeystoreBusy = false
  throw new Error(`Could not decrypt the value for key '${key}'`)
}
/**
 * The value comes first and the key second. The check throws at once in the synchronous function,
 * and becomes a rejected promise in the asynchronous one.
 */
const writeSecret = (value: string, key: string) => {
  if (typeof value !== 'string') throw new Error('A secret must be a text')
  memory.secrets.set(key, value)
}

const english = {
  languageTag: 'en-GB',
  languageCode: 'en',
  languageScriptCode: null,
  regionCode: 'GB',
  languageRegionCode: 'GB',
  textDirection: 'ltr',
  decimalSeparator: '.',
  digitGroupingSeparator: ',',
  measurementSystem: 'uk',
  temperatureUnit: 'celsius',
  currencyCode: 'GBP',
  currencySymbol: '£',
  languageCurrencyCode: 'GBP',
  languageCurrencySymbol: '£',
}

/** What the modules of Expo say that the app listens to; all their other functions give null. */
export const expoAnswers: Record<string, object> = {
  ExponentConstants: {
    executionEnvironment: 'bare',
    statusBarHeight: 24,
    deviceName: 'Pixel',
    systemVersion: '15',
    manifest: host.config,
    platform: { android: {} },
  },
  ExpoUpdates: {
    isEnabled: false,
    isEmbeddedLaunch: true,
    // Being async, it rejects instead of throwing at the call, so the app has to handle a failed
    // promise.
    async checkForUpdateAsync() {
      throw new Error('Not supported when expo-updates is not enabled')
    },
  },
  ExpoApplication: {
    applicationName: 'Quorvelle',
    applicationId: 'com.quorvelle.mobile',
    nativeApplicationVersion: '0.1.0',
    nativeBuildVersion: '1',
  },
  ExpoDevice: {
    isDevice: true,
    modelName: 'Pixel 8',
    osName: 'Android',
    osVersion: '15',
    platformApiLevel: 35,
  },
  ExpoLocalization: {
    getLocales: () => [english],
    getCalendars: () => [
      { calendar: 'gregory', uses24hourClock: true, firstWeekday: 2, timeZone: 'Europe/Madrid' },
    ],
  },
  ExpoFontLoader: {
    getLoadedFonts: () => [
      'InterNormal',
      'InterMedium',
      'InterSemiBold',
      'InterBold',
      'OcrAExtended',
      'quorvelle',
    ],
  },
  ExpoLinking: {
    // Read at each call, so a link that is set or cleared later is seen. QuorvelleDevice below
    // reads and clears the same field: once either has forgotten the link, both give null.
    getLinkingURL: () => host.link,
    clearInitialURL() {
      host.link = null
    },
  },
  ExpoFetchModule: { NativeRequest, NativeResponse },
  FileSystem: { ...folders, FileSystemFile, FileSystemDirectory, downloadFileAsync },
  ExponentFileSystem: folders,
  ExpoSecureStore: {
    getValueWithKeySync: readSecret,
    setValueWithKeySync: writeSecret,
    getValueWithKeyAsync: decrypt,
    setValueWithKeyAsync: async (value: string, key: string) => writeSecret(value, key),
    // `void` drops the boolean that delete gives, so a missing key and a removed one look alike to
    // the caller.
    deleteValueWithKeyAsync: async (key: string) => void memory.secrets.delete(key),
    canUseBiometricAuthentication: () => true,
  },
  ExpoCrypto: {
    randomUUID: createId,
    getRandomValues(list: Uint8Array) {
      // Fills the caller's own list and returns nothing. The product stays below 256 and a
      // Uint8Array cuts off the fraction, so 255.9 becomes 255.
      for (let index = 0; index < list.length; index++) list[index] = Math.random() * 256
    },
  },
  ExpoLocalAuthentication: { isEnrolledAsync: async () => false }, // or its offer comes up somewhere on the way
  ExpoNotificationPermissionsModule: permissions(['Permissions'], 'denied'), // before anybody was asked, too
  ExpoNotificationScheduler: {
    getAllScheduledNotificationsAsync: async () => [],
    // Gives the id back as if it were planned, but keeps nothing: the list above stays empty.
    scheduleNotificationAsync: async (id: string) => id,
  },
  ExpoNotificationPresenter: { getPresentedNotificationsAsync: async () => [] },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
  NotificationsServerRegistrationModule: { getInstallationIdAsync: async () => createId() },
  ExpoLocation: {
    ...permissions(['ForegroundPermissions', 'BackgroundPermissions']),
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: async () => findPosition(),
    // The promise doesn't wait for a position. That comes as an event, with the caller's `watchId`
    // to tell watches apart, and is made when the event is sent, so its timestamp is fresh.
    watchPositionImplAsync: async (watchId: number) =>
      void later(
        () => emitFrom('ExpoLocation', 'Expo.locationChanged', { watchId, location: findPosition() }),
        200,
      ),
  },
  ExpoCamera: permissions(['CameraPermissions']),
  ExponentImagePicker: {
    ...permissions(['CameraPermissions', 'MediaLibraryPermissions']),
    launchCameraAsync: async () => pick('photo.jpg', 'image/jpeg', pickersFolder('ImagePicker')),
    launchImageLibraryAsync: async () =>
      pick('Foto März.heic', 'image/heic', pickersFolder('ImagePicker'), '.jpeg'), // copied as it is, all the same
  },
  ExpoDocumentPicker: {
    // Without a copy the app gets a content address instead of a file in the picker's folder.
    // Leaving the option out means a copy, but the options object itself is needed, or taking it
    // apart throws.
    getDocumentAsync: async ({ copyToCacheDirectory = true }) =>
      pick(
        'Rechnung März',
        'application/pdf',
        copyToCacheDirectory ? pickersFolder('DocumentPicker') : 'content://com.drive/document',
      ),
  },
  ExpoSharing: {
    async shareAsync(uri: string) {
      // A file has to be in the host's memory under exactly this address; one that was deleted or
      // never written is refused.
      if (!memory.files.has(uri)) throw new Error(`Not a file of this phone: ${uri}`)
    },
  },
  ExpoStoreReview: { isAvailableAsync: async () => true },
  ExpoMailComposer: {
    isAvailableAsync: async () => true,
    composeAsync: async () => ({ status: 'sent' }), // also when nothing was
  },
  ExpoWebBrowser: {
    // The default is true, so a caller that leaves `createTask` out fails as well: it has to pass
    // false.
    async openBrowserAsync(_address: string, { createTask = true }) {
      if (createTask) host.fail('A page in a task of its own: Android shows the one that is still open there')
      return { type: 'opened' }
    },
    getCustomTabsSupportingBrowsersAsync: async () => ({
      browserPackages: ['com.android.chrome'],
      servicePackages: ['com.android.chrome'],
      defaultBrowserPackage: 'com.android.chrome',
      preferredBrowserPackage: 'com.android.chrome',
    }),
  },
  EASClient: { clientID: 'client', deterministicUniformValue: 0.5 },
  QuorvelleDevice: {
    readLink: () => host.link,
    forgetLink() {
      host.link = null
    },
    readLaunchArguments: () => ({ announcements: 'false' }), // as in every journey
    readCookies: host.readCookies,
    // One address may bring several cookies; each text is handed over by itself, in the order
    // given.
    writeCookies: async (address: string, texts: string[]) =>
      texts.forEach(text => host.keepCookie(address, text)),
    // Empties the whole store, whatever address a cookie belongs to.
    clearCookies: async () => memory.cookies.clear(),
    // Looks for `close` at the time of the call; when there is none, this does nothing.
    closeAlert: async () => alert.close?.(),
  },
}
