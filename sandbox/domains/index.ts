import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Domain, Resolvers } from '../core/domain'

/**
 * Every folder beside this file is a domain, and its index exports it as `domain`. They are found, not listed, so
 * that a new feature touches nothing but its own folder. One that doesn't load is left out and named, because
 * everybody else's features have to go on working.
 */
export function loadDomains(): { domains: Domain[]; failures: string[] } {
  const failures: string[] = []
  const names = readdirSync(__dirname).filter(name => existsSync(join(__dirname, name, 'index.ts')))
  const domains = names.sort().flatMap(name => {
    try {
      // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import can't name what it doesn't know yet
      const { domain }: { domain?: Domain } = require(join(__dirname, name))
      if (domain) return [domain]
      failures.push(`sandbox/domains/${name}/index.ts exports no \`domain\``)
    } catch (error) {
      failures.push(
        `sandbox/domains/${name} can't be loaded: ${error instanceof Error ? error.stack : error}`,
      )
    }
    return []
  })
  return { domains, failures }
}

/** Two domains may add fields to one type; the same field twice is a mistake that somebody has to hear of. */
export function mergeResolvers(domains: Domain[]): Resolvers {
  const merged: Resolvers = {}
  for (const { resolvers = {} } of domains) {
    for (const [type, fields] of Object.entries(resolvers)) {
      if (type === 'Query' || type === 'Mutation')
        throw new Error(`${type} holds only namespaces: answer ${Object.keys(fields)} in a type of its own`)
      const known = (merged[type] ??= {})
      for (const [field, resolver] of Object.entries(fields)) {
        if (known[field]) throw new Error(`${type}.${field} is answered by two domains`)
        known[field] = resolver
      }
    }
  }
  return merged
}
