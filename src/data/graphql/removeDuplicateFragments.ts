import { Kind, parse, print, type DefinitionNode } from 'graphql'

/** Keeps the first definition of each fragment: the server refuses a document that defines one twice. */
function withoutRepeats(definitions: readonly DefinitionNode[]) {
  const seen = new Set<string>()
  return definitions.filter(definition => {
    if (definition.kind !== Kind.FRAGMENT_DEFINITION) return true
    const key = `${definition.name.value}-${definition.typeCondition.name.value}`
    const isRepeat = seen.has(key)
    seen.add(key)
    return !isRepeat
  })
}

/** To parse a long document takes a slow phone a tenth of a second, and most repeat nothing. */
function mayRepeat(body: string): boolean {
  const fragments = body.match(/fragment \w+ on \w+/g) ?? []
  return new Set(fragments).size < fragments.length
}

/** Takes the text of a request's body and gives the one to send. What is no GraphQL request stays as it is. */
export function removeDuplicateFragments(body: string): string {
  if (!mayRepeat(body)) return body
  try {
    const request: { query: string } = JSON.parse(body)
    const document = parse(request.query)
    const definitions = withoutRepeats(document.definitions)
    return JSON.stringify({ ...request, query: print({ ...document, definitions }) })
  } catch {
    return body
  }
}
