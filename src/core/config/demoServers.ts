import { buildSettings } from '@/platform/buildSettings'

import { buildEnv } from './env'
import { environments } from './environments'

const { apiEndpoint, frontendEndpoint } = environments.demo

/** Whether a demo can start without being told where. */
export const hasOwnDemoServer = apiEndpoint !== null

const parse = (address: string | null) =>
  address !== null && URL.canParse(address) ? new URL(address) : undefined

const hosts = [
  parse(apiEndpoint)?.host,
  parse(frontendEndpoint)?.host,
  ...(buildSettings.DEMO_HOSTS ?? '').split(',').map(host => host.trim().toLowerCase()),
].filter(Boolean)

/**
 * Whether a demo may lead to this address. A link can come from anybody, and people type their passwords into
 * the form that stands behind it: only the hosts that the build knows are taken, and those who develop the app
 * may use their own machine.
 */
export function isDemoURL(address: string): boolean {
  const { protocol, host, hostname } = parse(address) ?? {}
  if (protocol === 'https:' && hosts.includes(host)) return true
  const isForPractice = ['development', 'e2e'].includes(buildEnv().environment)
  return isForPractice && protocol === 'http:' && hostname === 'localhost'
}
