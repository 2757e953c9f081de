import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import {
  buildSchema,
  execute,
  getNullableType,
  getOperationAST,
  GraphQLBoolean,
  GraphQLError,
  isListType,
  isObjectType,
  parse,
  validate,
  type DocumentNode,
  type GraphQLFieldResolver,
  type GraphQLSchema,
} from 'graphql'
import type { Call, Resolvers } from './domain'
import { isRecord } from './fields'
import { snakeCase } from './names'

const SCHEMA = join(__dirname, '../../src/data/graphql/schema.graphql')

export interface Operation {
  document?: DocumentNode
  name?: string
  type?: string
  variables: Record<string, unknown>
}

type FieldResolver = GraphQLFieldResolver<unknown, Call | undefined>

export function readOperation(body: Record<string, unknown>): Operation {
  const variables = isRecord(body.variables) ? body.variables : {}
  const name = typeof body.operationName === 'string' ? body.operationName : undefined
  try {
    const document = parse(String(body.query ?? ''))
    const operation = getOperationAST(document, name)
    return { document, variables, name: operation?.name?.value, type: operation?.operation }
  } catch {
    return { variables, name }
  }
}

/** The schema that the app is typed with, and what the platform has learnt since. */
export const readSchema = (additions: readonly string[]) =>
  buildSchema([readFileSync(SCHEMA, 'utf8'), ...additions].join('\n'))

/** Answers GraphQL operations from the resolvers of all domains. */
export class GraphQLApi {
  constructor(
    private resolvers: Resolvers,
    private schema: GraphQLSchema,
  ) {}

  answer(operation: Operation, call: Call) {
    return this.run(operation, this.resolve, call)
  }

  /** What somebody without a session sees: lists without entries, records without content, no rights. */
  answerStranger(operation: Operation) {
    return this.run(operation, (_source, _args, _call, { returnType }) => {
      const type = getNullableType(returnType)
      return isListType(type) ? [] : isObjectType(type) ? {} : type === GraphQLBoolean ? false : null
    })
  }

  /** A mutation refuses in its payload, as the platform does; a query has no place for that and fails as a whole. */
  refuse(operation: Operation, errors: unknown[]) {
    if (operation.type !== 'mutation') return { data: null, errors }
    return this.run(operation, (source, _args, _call, { path, fieldName }) => {
      const depth = path.prev === undefined ? 1 : path.prev.prev === undefined ? 2 : 3
      return depth === 1 ? {} : depth === 2 ? { errors } : (readField(source, fieldName) ?? null)
    })
  }

  private async run(
    { document, name, variables }: Operation,
    fieldResolver: FieldResolver,
    contextValue?: Call,
  ) {
    if (!document) return { errors: [{ message: 'The query is no GraphQL' }] }
    const errors = validate(this.schema, document)
    if (errors.length > 0) return { errors }
    return execute({
      schema: this.schema,
      document,
      operationName: name,
      variableValues: variables,
      contextValue,
      fieldResolver,
      typeResolver: value => (isRecord(value) && 'field' in value ? 'StructuredError' : 'SimpleError'),
    })
  }

  private resolve: FieldResolver = (source, args, call, { schema, parentType, fieldName, operation }) => {
    if (parentType === schema.getQueryType() || parentType === schema.getMutationType()) return {}
    const resolver = this.resolvers[parentType.name]?.[fieldName]
    if (resolver && call) return resolver(source, args, call)
    const value = typeof source === 'function' ? source(fieldName) : readField(source, fieldName)
    if (value !== undefined) return value
    if (operation.operation === 'mutation' && isRecord(source)) {
      if (fieldName === 'errors') return []
      if (source.errors) return null
    }
    throw new GraphQLError(
      `The sandbox can't answer ${operation.name?.value ?? 'this operation'} yet: nobody has built ${parentType.name}.${fieldName}`,
    )
  }
}

/** Records are kept as the REST side names them; GraphQL asks for the same things in camel case. */
function readField(source: unknown, field: string): unknown {
  if (!isRecord(source)) return undefined
  return field in source ? source[field] : source[snakeCase(field)]
}
