import { env, joinUrl } from '@/core/config'
import { buildSettings } from '@/platform/buildSettings'

/** Where the pages of the card's issuer find what they need; in practice builds, the local platform plays all of it. */
export function getAddresses() {
  const { environment, frontendEndpoint } = env()
  const isPractice = environment === 'development' || environment === 'e2e'
  const practice = (path: string) =>
    isPractice && frontendEndpoint ? joinUrl(frontendEndpoint, `/issuer${path}`) : ''
  return {
    /** The issuer's published script for browsers. */
    issuerScript: buildSettings.CARD_ISSUER_SCRIPT_URL ?? practice('/client.js'),
    /** Hold fonts, without a "/" at the end. */
    staticFiles: buildSettings.STATIC_FILES_URL ?? practice('/files'),
    fontStylesheets: buildSettings.FONT_STYLESHEETS_URL ?? practice(''),
  }
}
