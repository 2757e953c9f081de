import { buildSettings } from '@/platform/buildSettings'

import { developmentDefaults } from './developmentDefaults'

export interface EnvironmentConfig {
  readonly environment: string
  /** Where the platform's API answers. Put paths behind it with `joinUrl`. */
  readonly apiEndpoint: string | null
  /** Where the web front end answers. */
  readonly frontendEndpoint: string | null
  /** Where the map services answer that know places and roads; without them, trips are written by hand. */
  readonly mapServicesEndpoint: string | null
  /** Developer conveniences: no version check, no updates over the air, staff entries in the settings. */
  readonly debug: boolean
  readonly amplitudeApiKey: string | null
  readonly cognitoUserPoolId: string
  readonly cognitoClientId: string
  readonly cognitoRegion: string
  /** The issuer of the hosted sign-in page, where it is not the user pool's own. */
  readonly cognitoIssuer?: string
  readonly datadogRUMApplicationId?: string
  readonly datadogClientToken?: string
  /** The design system's catalogue is what opens. */
  readonly catalogueEnabled: boolean
  readonly sentryEnabled: boolean
  /** A test runner drives the app: deep links may run its commands. */
  readonly e2e: boolean
  /** The app's OAuth client at the platform and its ids at other services, kept with the rest; nobody reads them. */
  readonly clientId: string | null
  readonly googleAnalyticsCode: string | null
  readonly iosClientId: string | null
  readonly androidClientId: string | null
}

const COGNITO_REGION = 'eu-central-1'

const shared = {
  datadogRUMApplicationId: buildSettings.DATADOG_RUM_APPLICATION_ID,
  datadogClientToken: buildSettings.DATADOG_CLIENT_TOKEN,
  mapServicesEndpoint: buildSettings.MAP_SERVICES_URL ?? 'https://maps.googleapis.com',
  clientId: buildSettings.PLATFORM_CLIENT_ID ?? null,
  iosClientId: buildSettings.GOOGLE_IOS_CLIENT_ID ?? null,
  androidClientId: buildSettings.GOOGLE_ANDROID_CLIENT_ID ?? null,
}

/** Preview, demo and the catalogue share one server and one user pool. */
const demoServer = {
  ...shared,
  apiEndpoint: buildSettings.DEMO_API_ENDPOINT ?? null,
  frontendEndpoint: buildSettings.DEMO_FRONTEND_ENDPOINT ?? null,
  cognitoUserPoolId: buildSettings.DEMO_COGNITO_USER_POOL_ID ?? '',
  cognitoClientId: buildSettings.DEMO_COGNITO_CLIENT_ID ?? '',
  cognitoRegion: COGNITO_REGION,
  googleAnalyticsCode: null,
  debug: true,
  e2e: false,
}

const dev: EnvironmentConfig = {
  ...developmentDefaults,
  environment: 'development',
  debug: true,
  amplitudeApiKey: null,
  catalogueEnabled: false,
  sentryEnabled: false,
  e2e: false,
}

const preview: EnvironmentConfig = {
  ...demoServer,
  environment: 'preview',
  amplitudeApiKey: null,
  catalogueEnabled: false,
  sentryEnabled: false,
}

export const environments = {
  dev,
  e2e: { ...dev, environment: 'e2e', e2e: true },
  preview,
  demo: {
    ...demoServer,
    environment: 'demo',
    amplitudeApiKey: buildSettings.AMPLITUDE_API_KEY ?? null,
    catalogueEnabled: false,
    sentryEnabled: true,
  },
  prod: {
    ...shared,
    environment: 'production',
    apiEndpoint: buildSettings.PROD_API_ENDPOINT ?? null,
    frontendEndpoint: buildSettings.PROD_FRONTEND_ENDPOINT ?? null,
    debug: false,
    amplitudeApiKey: buildSettings.AMPLITUDE_API_KEY ?? null,
    cognitoUserPoolId: buildSettings.PROD_COGNITO_USER_POOL_ID ?? '',
    cognitoClientId: buildSettings.PROD_COGNITO_CLIENT_ID ?? '',
    cognitoRegion: COGNITO_REGION,
    googleAnalyticsCode: buildSettings.GOOGLE_ANALYTICS_CODE ?? null,
    catalogueEnabled: false,
    sentryEnabled: true,
    e2e: false,
  },
  storybook: { ...preview, environment: 'storybook', catalogueEnabled: true },
} satisfies Record<string, EnvironmentConfig>

export type EnvironmentKey = keyof typeof environments
