import type { ExpoConfig } from 'expo/config'

import linkPaths from './src/shell/links/linkPaths.json'

/**
 * Everything that differs between builds comes from the environment; nothing secret stands in the project. All of
 * it is optional: a service without its key stays off. The settings end up in the app, so none may be a secret.
 * The app reads them through `@/platform/buildSettings`.
 */
export const settings = {
  /** The environment that the build is for: dev, e2e, preview, demo, prod or storybook. */
  APP_ENV: process.env.APP_ENV,
  /**
   * The local platform of dev and e2e builds on a phone, such as http://10.0.2.2:4100, which is how Android's
   * emulator reaches this computer. In a browser it is the address that the page came from.
   */
  DEV_SERVER: process.env.DEV_SERVER,
  /** The platform's API and its web front end, without a "/" at the end: demo's also serve preview and storybook. */
  DEMO_API_ENDPOINT: process.env.DEMO_API_ENDPOINT,
  DEMO_FRONTEND_ENDPOINT: process.env.DEMO_FRONTEND_ENDPOINT,
  PROD_API_ENDPOINT: process.env.PROD_API_ENDPOINT,
  PROD_FRONTEND_ENDPOINT:
    process.env.PROD_FRONTEND_ENDPOINT ??
    (['dev', 'e2e'].includes(process.env.APP_ENV ?? '') ? 'https://app.quorvelle.test' : undefined),
  /** Hosts that a demo link may name besides demo's own: "demo-2.example.com,demo-3.example.com". */
  DEMO_HOSTS: process.env.DEMO_HOSTS,
  /** Single sign-on: the Cognito user pool and the app's client in it. */
  DEMO_COGNITO_USER_POOL_ID: process.env.DEMO_COGNITO_USER_POOL_ID,
  DEMO_COGNITO_CLIENT_ID: process.env.DEMO_COGNITO_CLIENT_ID,
  PROD_COGNITO_USER_POOL_ID: process.env.PROD_COGNITO_USER_POOL_ID,
  PROD_COGNITO_CLIENT_ID: process.env.PROD_COGNITO_CLIENT_ID,
  /** Product analytics of demo and prod. */
  AMPLITUDE_API_KEY: process.env.AMPLITUDE_API_KEY,
  /** Crash reports of demo and prod: the project's address. */
  SENTRY_DSN: process.env.SENTRY_DSN,
  /** Remote logs and monitoring of every build but dev and e2e; they need both. */
  DATADOG_RUM_APPLICATION_ID: process.env.DATADOG_RUM_APPLICATION_ID,
  DATADOG_CLIENT_TOKEN: process.env.DATADOG_CLIENT_TOKEN,
  /** The app's page in the store: where people are sent to update or to leave a review. Practice needs no real one. */
  PLAY_STORE_URL:
    process.env.PLAY_STORE_URL ??
    (['dev', 'e2e'].includes(process.env.APP_ENV ?? '') ? 'https://store.quorvelle.test' : undefined),
  /** Articles for people who need help, without a "/" at the end; without it, nothing links to them. */
  HELP_CENTER_URL:
    process.env.HELP_CENTER_URL ??
    (['dev', 'e2e'].includes(process.env.APP_ENV ?? '') ? 'https://help.quorvelle.test' : undefined),
  /** Where a chat with a colleague begins: the number follows after a "/". Without it, none is offered. */
  CHAT_URL:
    process.env.CHAT_URL ??
    (['dev', 'e2e'].includes(process.env.APP_ENV ?? '') ? 'https://chat.quorvelle.test' : undefined),
  /** The maps that show where somebody clocks in; without it the phone draws them as plainly as the browser. */
  GOOGLE_MAPS_API_KEY: process.env.GOOGLE_MAPS_API_KEY,
  /** The service that finds places and measures roads for trips, without a "/" at the end; otherwise Google's own. */
  MAP_SERVICES_URL: process.env.MAP_SERVICES_URL,
  /** Company cards: the issuer's script for browsers, and where its pages find their fonts, without a "/" at the end. */
  CARD_ISSUER_SCRIPT_URL: process.env.CARD_ISSUER_SCRIPT_URL,
  STATIC_FILES_URL: process.env.STATIC_FILES_URL,
  FONT_STYLESHEETS_URL: process.env.FONT_STYLESHEETS_URL,
  /** The wallet maker’s own pictures of its button, without a "/" at the end; otherwise ours are drawn. */
  WALLET_IMAGES_URL: process.env.WALLET_IMAGES_URL,
  /** Where product feedback is sent. */
  SUPPORT_EMAIL: process.env.SUPPORT_EMAIL,
  /** The project at the push and update services, and where the app asks for new scripts; without it, it doesn't. */
  EXPO_PROJECT_ID: process.env.EXPO_PROJECT_ID,
  UPDATES_URL: process.env.UPDATES_URL,
  /** The google-services.json of the project's Firebase app; without it no push notification arrives on a phone. */
  GOOGLE_SERVICES_FILE: process.env.GOOGLE_SERVICES_FILE,
  /** The folder with Google's TapAndPay library, which only card issuers get; without it no card goes into its wallet. */
  TAP_AND_PAY_FOLDER: process.env.TAP_AND_PAY_FOLDER,
  /** The number by which the store tells builds apart: a whole one, higher than that of the last release. */
  VERSION_CODE: process.env.VERSION_CODE,
  /** Three numbers, such as 2.3.0: the platform turns old versions away, and new scripts reach only builds of their own. */
  VERSION_NAME: process.env.VERSION_NAME,
  /** Ids of the app at the platform's OAuth service, web analytics and Google's sign-in: kept, not used. */
  PLATFORM_CLIENT_ID: process.env.PLATFORM_CLIENT_ID,
  GOOGLE_ANALYTICS_CODE: process.env.GOOGLE_ANALYTICS_CODE,
  GOOGLE_IOS_CLIENT_ID: process.env.GOOGLE_IOS_CLIENT_ID,
  GOOGLE_ANDROID_CLIENT_ID: process.env.GOOGLE_ANDROID_CLIENT_ID,
}

for (const [name, value] of Object.entries(settings)) {
  if (!name.endsWith('_ENDPOINT') || !value || URL.canParse(value)) continue
  const error = new Error(`${name} is "${value}". It takes a whole address, such as https://app.example.com.`)
  error.name = 'ConfigError' // so Expo's tools show the sentence without the code around it
  throw error
}

/** Addresses of the web front end open in the app. Practice has none of its own that a phone could reach. */
const frontendEndpoint = {
  prod: settings.PROD_FRONTEND_ENDPOINT,
  preview: settings.DEMO_FRONTEND_ENDPOINT,
  demo: settings.DEMO_FRONTEND_ENDPOINT,
}[settings.APP_ENV ?? 'prod']

/** In Android's patterns any text is "..*", in ours ":id" or "*". */
const toIntentFilter = ({ protocol, host, pathname }: URL) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: Object.values<{ path: string; alternatives?: string[] }>(linkPaths)
    .flatMap(({ path, alternatives = [] }) => [path, ...alternatives])
    .map(path => ({
      scheme: protocol.replace(':', ''),
      host,
      pathPattern: `${pathname.replace(/\/$/, '')}/${path.replace(/:[^/]+|\*/g, '..*')}`,
    })),
})

const BRAND_COLOR = '#FF355E'

const inter = (family: string, file: string) => ({
  fontFamily: family,
  fontDefinitions: [{ path: `./node_modules/@expo-google-fonts/inter/${file}.ttf`, weight: 400 }],
})

/** Built into the phone's app; src/platform/fonts does the same in a browser. */
const fonts = [
  inter('InterNormal', '400Regular/Inter_400Regular'),
  inter('InterMedium', '500Medium/Inter_500Medium'),
  inter('InterSemiBold', '600SemiBold/Inter_600SemiBold'),
  inter('InterBold', '700Bold/Inter_700Bold'),
  {
    fontFamily: 'OcrAExtended',
    fontDefinitions: [{ path: './assets/fonts/card-numbers.ttf', weight: 400 }],
  },
  './assets/fonts/quorvelle.ttf', // a plain file is known by its name
]

const config: ExpoConfig = {
  name: 'Quorvelle',
  slug: 'quorvelle',
  scheme: 'quorvelle',
  version: settings.VERSION_NAME || '0.1.0',
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './assets/app/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'com.quorvelle.mobile',
    versionCode: Number(settings.VERSION_CODE || 1),
    googleServicesFile: settings.GOOGLE_SERVICES_FILE || undefined,
    adaptiveIcon: {
      foregroundImage: './assets/app/adaptive.png',
      monochromeImage: './assets/app/adaptive.png',
      backgroundColor: BRAND_COLOR,
    },
    intentFilters: frontendEndpoint ? [toIntentFilter(new URL(frontendEndpoint))] : [],
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'], // a reminder at nine that comes at ten is none
    // Packages and the generated project ask for them; the app only shows files of its own, and records no sound. It
    // may write some on Android 7 to 9, where the camera's pictures take that way.
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    config: { googleMaps: { apiKey: settings.GOOGLE_MAPS_API_KEY } },
    playStoreUrl: settings.PLAY_STORE_URL || undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
  updates: settings.UPDATES_URL ? { url: settings.UPDATES_URL } : { enabled: false },
  runtimeVersion: { policy: 'appVersion' },
  plugins: [
    ['expo-router', { root: './routes', sitemap: false }],
    ['expo-navigation-bar', { style: 'dark' }], // the system's own buttons lie over the app, which is light there
    'expo-secure-store', // keeps its values out of Android's backups, where nothing could read them again
    ['expo-font', { android: { fonts } }],
    [
      'expo-splash-screen',
      { image: './assets/app/splash-mark.png', imageWidth: 120, backgroundColor: BRAND_COLOR },
    ],
    // Android draws only what of the picture is not transparent.
    ['expo-notifications', { icon: './assets/app/splash-mark.png', color: BRAND_COLOR }],
    ['./scripts/android/withTapAndPay', { folder: settings.TAP_AND_PAY_FOLDER }],
    './scripts/android/withoutStripeFiles',
    './scripts/android/withFreshLinks',
    './scripts/android/withKeyboards',
  ],
  experiments: { typedRoutes: false, reactCompiler: false },
  extra: Object.fromEntries(Object.entries(settings).filter(([, value]) => value)), // an empty one is none
}

export default config
