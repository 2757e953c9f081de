import { linkingStore } from '@/core/navigation'

import { linkTable } from './linkTable'

/** Where a link leads: the names of the screens from the outermost navigator inwards, and the last one's parameters. */
export interface Destination {
  chain: readonly string[]
  above?: string
  params: Record<string, string | undefined>
  /** Those of them that stand in the link's query. */
  query: Record<string, string | undefined>
  /** Which of the parameters names the record that the screen shows, if it shows one. */
  record?: string
}

const toSegments = (path: string) => path.split('/').filter(Boolean)
const isParameter = (segment: string) => segment.startsWith(':')

const matches = (segments: readonly string[], pattern: readonly string[]) =>
  pattern.length === segments.length &&
  pattern.every((part, index) => isParameter(part) || part === segments[index])

/** Rewrites a path that has one of the candidates' forms to the main form. Any other path stays as it is. */
export function replacePath(path: string, candidates: readonly string[], main: string): string {
  const segments = toSegments(path)
  const pattern = candidates.map(toSegments).find(candidate => matches(segments, candidate))
  if (!pattern) return path
  return toSegments(main)
    .map(part => (isParameter(part) ? (segments[pattern.indexOf(part)] ?? '') : part))
    .join('/')
}

/** The sign-in service and the navigation both call a parameter "state": theirs keeps the name. */
export function sanitizeURL(url: string): string {
  const [address = '', query] = url.split('?')
  const parameters = new URLSearchParams(query)
  const state = parameters.get('state')
  if (state === null) return url
  parameters.delete('state')
  parameters.set('sanitizedState', state)
  return `${address}?${parameters}`
}

const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** With what the address leaves out: an open screen doesn't keep it from the last link. */
function readQuery(query: string | undefined, names: readonly string[] = []) {
  const parameters = new URLSearchParams(query)
  return names.map(name => [name, parameters.get(name) ?? undefined] as const)
}

/** Finds the destination of a path with its query; nothing when no screen has such an address. */
export function parseLink(link: string): Destination | undefined {
  linkingStore().setPath(link)
  const [givenPath = '', query] = link.split('?')
  const path = linkTable.reduce(
    (current, { path: main, alternatives }) => replacePath(current, alternatives ?? [main], main),
    givenPath,
  )
  const segments = toSegments(path)

  for (const { path: main, query: names, opens, above } of linkTable) {
    const pattern = toSegments(main)
    const hasRest = pattern.at(-1) === '*'
    const fixed = hasRest ? pattern.slice(0, -1) : pattern
    if (!matches(hasRest ? segments.slice(0, fixed.length) : segments, fixed)) continue
    const ofPath = fixed.flatMap((part, index) =>
      isParameter(part) ? [[part.slice(1), decode(segments[index] ?? '')]] : [],
    )
    const ofQuery = readQuery(query, names)
    return {
      chain: opens,
      above,
      params: Object.fromEntries([...ofQuery, ...ofPath]),
      query: Object.fromEntries(ofQuery),
      record: above && ofPath[0]?.[0],
    }
  }
  return undefined
}
