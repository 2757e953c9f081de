import { env } from './env'
import { joinUrl } from './joinUrl'

/** The platform gives pictures of its own as paths, and those of others as whole addresses. */
export function getAbsoluteImageUri(path: string | null | undefined): string | undefined {
  if (!path) return undefined
  return /^https?:\/\//.test(path) ? path : joinUrl(env().apiEndpoint, path)
}
