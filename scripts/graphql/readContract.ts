import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema, Kind, NoUnusedFragmentsRule, parse, specifiedRules, validate } from 'graphql'
import type { DocumentNode, FragmentDefinitionNode, OperationDefinitionNode } from 'graphql'

export type Definition = OperationDefinitionNode | FragmentDefinitionNode

const isFragmentOrOperation = (definition: DocumentNode['definitions'][number]): definition is Definition =>
  definition.kind === Kind.FRAGMENT_DEFINITION || definition.kind === Kind.OPERATION_DEFINITION

/** Reads schema and documents, and refuses them when a document asks for what the schema does not have. */
export function readContract(folder: string) {
  const schemaText = readFileSync(join(folder, 'schema.graphql'), 'utf8')
  const schema = buildSchema(schemaText)

  const documents = join(folder, 'documents')
  const definitions = readdirSync(documents)
    .filter(file => file.endsWith('.graphql'))
    .sort()
    .flatMap(file => parse(readFileSync(join(documents, file), 'utf8'), { noLocation: true }).definitions)
    .filter(isFragmentOrOperation)

  // Some fragments only read records back from the cache: no operation spreads them.
  const rules = specifiedRules.filter(rule => rule !== NoUnusedFragmentsRule)
  const errors = validate(schema, { kind: Kind.DOCUMENT, definitions }, rules)
  if (errors.length) throw new Error(errors.map(error => error.message).join('\n'))

  return { schema, schemaNode: parse(schemaText), definitions }
}
