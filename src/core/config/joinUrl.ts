/**
 * Puts a path behind a server's address. The address of a demo link ends in "/" where the configured ones do
 * not, and "//graphql" is another page to the server.
 */
export function joinUrl(base: string | null, path: string): string {
  return `${(base ?? '').replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`
}
