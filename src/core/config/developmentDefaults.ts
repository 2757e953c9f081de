import { buildSettings } from '@/platform/buildSettings'

/**
 * Where development and test builds find their platform. In a browser that is the address that the page came
 * from, so it follows whatever port the local platform took; a phone is told with the build.
 */
const server = buildSettings.DEV_SERVER ?? (typeof location === 'undefined' ? undefined : location.origin)

export const developmentDefaults = {
  apiEndpoint: server === undefined ? null : `${server}/platform`,
  frontendEndpoint: server === undefined ? null : `${server}/web`,
  mapServicesEndpoint: server ?? null,
  clientId: null,
  googleAnalyticsCode: null,
  iosClientId: null,
  androidClientId: null,
  cognitoUserPoolId: '',
  cognitoClientId: '',
  cognitoRegion: '',
  cognitoIssuer: server && `${server}/sandbox/sso`,
}
