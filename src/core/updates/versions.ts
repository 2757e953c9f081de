import { appInfo } from '@/platform/appInfo'
import { updates } from '@/platform/updates'

const UPDATE_SERVICE = 'https://expo.dev'

export const getNativeAppVersion = () => appInfo.version ?? undefined

export const getNativeBuildVersion = () => appInfo.buildVersion ?? undefined

/** Of the update that runs; scripts that came with the build have none. */
export const getOTAVersion = () => manifestText('metadata', 'updateGroup')

/** The page on which the update that runs can be looked up. */
export function getOTAPage(): string | undefined {
  const owner = manifestText('extra', 'expoClient', 'owner')
  const project = manifestText('extra', 'expoClient', 'slug')
  if (!owner || !project) return undefined
  return `${UPDATE_SERVICE}/accounts/${owner}/projects/${project}/updates/${getOTAVersion() ?? ''}`
}

function manifestText(...path: string[]): string | undefined {
  let value: unknown = updates.getManifest()
  for (const name of path) {
    value = isRecord(value) ? value[name] : undefined
  }
  return typeof value === 'string' ? value : undefined
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null
