/*
 * Produces TypeScript declarations as text by running codegen on syntax trees in memory. One
 * function covers the schema's types, the other a single operation or fragment, and both share one
 * config so that scalars and enums come out alike.
 */
import { codegen } from '@graphql-codegen/core'
import * as typescript from '@graphql-codegen/typescript'
import * as operations from '@graphql-codegen/typescript-operations'
import { Kind } from 'graphql'
import type { DocumentNode, FragmentDefinitionNode, GraphQLSchema } from 'graphql'
import type { Definition } from './readContract'

const config = {
  scalars: {
    ISO8601Date: 'string',
    ISO8601DateTime: 'string',
    BigInt: 'number',
    File: '@/platform/files#FileRecord',
    JSON: 'unknown',
    Unsettled: 'unknown',
  },
  enumsAsTypes: true,
  useTypeImports: true,
  namingConvention: 'keep',
  // An answer has every field that was asked, if only as null; a variable may be left out.
  avoidOptionals: { field: true },
  arrayInputCoercion: false,
  skipDocumentsValidation: true,
}

export const emitSchemaTypes = (schema: DocumentNode) =>
  codegen({
    filename: 'schemaTypes.ts',
    schema,
    documents: [],
    config,
    plugins: [{ typescript: {} }],
    pluginMap: { typescript },
  })

/** The types of one definition: what it answers and, for an operation, what its variables take. */
export function emitDefinitionTypes(
  definition: Definition,
  { schema, schemaNode, fragments }: Contract,
): Promise<string> {
  // A definition may spread fragments that its one-definition document doesn't hold, so they are
  // handed over as external. The definition itself is left out by identity, which works only if
  // `fragments` holds the very same node object.
  const externalFragments = fragments
    .filter(fragment => fragment !== definition)
    .map(node => ({
      name: node.name.value,
      onType: node.typeCondition.name.value,
      node,
      isExternal: true,
      importFrom: null,
    }))
  // `filename` only labels the result: codegen returns the text and writes no file.
  return codegen({
    filename: 'types.ts',
    schema: schemaNode,
    schemaAst: schema,
    documents: [{ location: 'documents', document: { kind: Kind.DOCUMENT, definitions: [definition] } }],
    config: { ...config, externalFragments },
    plugins: [{ operations: {} }],
    pluginMap: { operations },
  })
}

interface Contract {
  schema: GraphQLSchema
  schemaNode: DocumentNode
  fragments: FragmentDefinitionNode[]
}
