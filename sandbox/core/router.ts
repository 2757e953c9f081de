import type { Handler, OpenHandler, Routes } from './domain'

interface Route {
  method: string
  segments: string[]
  handler: Handler | OpenHandler
}

interface Match {
  handler: Handler | OpenHandler
  params: Record<string, string>
}

/** Finds the handler of a path. A route that spells a segment out goes before one that leaves it open. */
export class Router {
  private routes: Route[]

  constructor(tables: Routes[]) {
    this.routes = tables
      .flatMap(table => Object.entries(table))
      .map(([signature, handler]) => {
        const [method = '', path = ''] = signature.split(' ')
        return { method, segments: path.split('/'), handler }
      })
      .sort((a, b) => openness(a).localeCompare(openness(b)))
  }

  find(method: string, path: string): Match | undefined {
    const segments = path.split('/')
    for (const route of this.routes) {
      const params = route.method === method ? read(route.segments, segments) : undefined
      if (params) return { handler: route.handler, params }
    }
    return undefined
  }
}

const openness = ({ segments }: Route) =>
  segments.map(segment => (segment.startsWith(':') ? '1' : '0')).join('')

/** A path that isn't encoded as it should be is taken as it stands: it finds nothing, and that is said. */
export function decodePath(path: string): string {
  try {
    return decodeURIComponent(path)
  } catch {
    return path
  }
}

function read(pattern: string[], segments: string[]): Record<string, string> | undefined {
  if (pattern.length !== segments.length) return undefined
  const params: Record<string, string> = {}
  for (const [index, part] of pattern.entries()) {
    const segment = segments[index] ?? ''
    if (part.startsWith(':')) params[part.slice(1)] = decodePath(segment)
    else if (part !== segment) return undefined
  }
  return params
}
