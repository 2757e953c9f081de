import { env } from './env'
import { joinUrl } from './joinUrl'

/** The web front end may itself lie under a path. */
const getRoot = () => new URL(joinUrl(env().frontendEndpoint, ''))

/** What an address names behind the front end's own, beginning with "/"; nothing for the page of anybody else. */
export function readFrontendAddress(address: string): { path: string; query: string } | undefined {
  try {
    const root = getRoot()
    const { origin, pathname, search } = new URL(address)
    // Other servers may begin with its name: "app.quorvelle.com.example".
    if (origin !== root.origin || !pathname.startsWith(root.pathname)) return undefined
    return { path: pathname.slice(root.pathname.length - 1), query: search }
  } catch {
    return undefined // no address at all, or no front end
  }
}

/** The address of a page of the front end; nothing for a path that leads out of it. */
export function toFrontendAddress(path: string): string | undefined {
  const address = joinUrl(env().frontendEndpoint, path)
  return readFrontendAddress(address) && new URL(address).href
}
