/*
 * Turns names, plain values and records into the node objects that graphql's own parser would
 * build, but without source positions. Calls nest: `field`, `on` and `spread` make selections,
 * `declare` makes variables, and `query`, `mutation` and `fragment` wrap them into documents.
 * Shorthands are resolved on the way by `typeNode`, `valueNode` and `selectionSet`, which pass
 * finished nodes through unchanged, so callers may mix both. Nothing is checked against a schema,
 * and no state is kept between calls.
 */
import { Kind, OperationTypeNode } from 'graphql'
import type {
  ArgumentNode,
  ConstValueNode,
  DefinitionNode,
  DirectiveNode,
  DocumentNode,
  FieldNode,
  FragmentSpreadNode,
  InlineFragmentNode,
  ListTypeNode,
  NamedTypeNode,
  NameNode,
  NonNullTypeNode,
  ObjectValueNode,
  SelectionNode,
  SelectionSetNode,
  TypeNode,
  ValueNode,
  VariableDefinitionNode,
  VariableNode,
} from 'graphql'

/**
 * Small builders for the syntax trees of our GraphQL documents. The generated files are written in them: no
 * GraphQL text is parsed while the app runs, and a document takes a quarter of the bytes of its bare tree.
 */

/** A bare text stands for a field without arguments or selections, or for the name of a type. */
type Selection = string | SelectionNode
type Type = string | NamedTypeNode | ListTypeNode | NonNullTypeNode
/**
 * A bare text is a string literal here. A variable or an enum value has to come as a node, from
 * `variable` or `choice`.
 */
type Value = string | number | boolean | readonly Value[] | ValueNode
type ConstantValue = string | number | boolean | ConstValueNode
type Arguments = Readonly<Record<string, Value>>

const nameNode = (value: string): NameNode => ({ kind: Kind.NAME, value })

const namedType = (name: string): NamedTypeNode => ({ kind: Kind.NAMED_TYPE, name: nameNode(name) })

const typeNode = (type: Type): TypeNode => (typeof type === 'string' ? namedType(type) : type)

function constantNode(value: ConstantValue): ConstValueNode {
  if (typeof value === 'string') return { kind: Kind.STRING, value, block: false }
  if (typeof value === 'number') return { kind: Kind.INT, value: String(value) }
  if (typeof value === 'boolean') return { kind: Kind.BOOLEAN, value }
  return value
}

/**
 * `Array.isArray` alone doesn't narrow a readonly array out of the union, so `valueNode` could not
 * return its object branch as a `ValueNode`.
 */
const isList = (value: Value): value is readonly Value[] => Array.isArray(value)

/**
 * Lists are tested first, as `typeof` calls them objects too. `[1, 'a']` becomes a list of the Int
 * '1' and the string 'a'.
 */
const valueNode = (value: Value): ValueNode =>
  isList(value)
    ? { kind: Kind.LIST, values: value.map(valueNode) }
    : typeof value === 'object'
      ? value
      : constantNode(value)

const argumentNodes = (args: Arguments): ArgumentNode[] =>
  Object.entries(args).map(([name, value]) => ({
    kind: Kind.ARGUMENT,
    name: nameNode(name),
    value: valueNode(value),
  }))

/**
 * `field` is declared further down; that works because this body runs only after the module has
 * loaded.
 */
const selectionSet = (selections: readonly Selection[]): SelectionSetNode => ({
  kind: Kind.SELECTION_SET,
  selections: selections.map(selection => (typeof selection === 'string' ? field(selection) : selection)),
})

export const variable = (name: string): VariableNode => ({ kind: Kind.VARIABLE, name: nameNode(name) })

export const choice = (value: string): ValueNode => ({ kind: Kind.ENUM, value })

/**
 * A plain object among arguments would pass through `valueNode` as if it were a finished node, so
 * input objects have to be built here.
 */
export const record = (fields: Arguments): ObjectValueNode => ({
  kind: Kind.OBJECT,
  fields: Object.entries(fields).map(([name, value]) => ({
    kind: Kind.OBJECT_FIELD,
    name: nameNode(name),
    value: valueNode(value),
  })),
})

/**
 * The parameter type leaves out types that are already non-null, as GraphQL allows no second mark.
 * `required(listOf(required('Int')))` stands for `[Int!]!`.
 */
export const required = (type: string | ListTypeNode): NonNullTypeNode => ({
  kind: Kind.NON_NULL_TYPE,
  type: typeof type === 'string' ? namedType(type) : type,
})

export const listOf = (type: Type): ListTypeNode => ({ kind: Kind.LIST_TYPE, type: typeNode(type) })

/**
 * The default is compared with undefined, so false, 0 and an empty text remain defaults; without
 * one the key is left out.
 */
export const declare = (name: string, type: Type, defaultValue?: ConstantValue): VariableDefinitionNode => ({
  kind: Kind.VARIABLE_DEFINITION,
  variable: variable(name),
  type: typeNode(type),
  ...(defaultValue !== undefined && { defaultValue: constantNode(defaultValue) }),
})

export const directive = (name: string, args: Arguments = {}): DirectiveNode => ({
  kind: Kind.DIRECTIVE,
  name: nameNode(name),
  arguments: argumentNodes(args),
})

/**
 * Without `selections` there is no selection set, which makes a leaf. `field('user', ['id'], { id:
 * 1 }, 'me')` stands for `me: user(id: 1) { id }`.
 */
export const field = (
  name: string,
  selections?: readonly Selection[],
  args: Arguments = {},
  alias?: string,
  directives: readonly DirectiveNode[] = [],
): FieldNode => ({
  kind: Kind.FIELD,
  ...(alias !== undefined && { alias: nameNode(alias) }),
  name: nameNode(name),
  arguments: argumentNodes(args),
  directives,
  ...(selections && { selectionSet: selectionSet(selections) }),
})

/**
 * This only names the fragment. Its definition has to reach the document through the `fragments`
 * of `query`, `mutation` or `fragment`.
 */
export const spread = (name: string, directives: readonly DirectiveNode[] = []): FragmentSpreadNode => ({
  kind: Kind.FRAGMENT_SPREAD,
  name: nameNode(name),
  directives,
})

export const on = (type: string, selections: readonly Selection[]): InlineFragmentNode => ({
  kind: Kind.INLINE_FRAGMENT,
  typeCondition: namedType(type),
  directives: [],
  selectionSet: selectionSet(selections),
})

/**
 * A document's own definition comes first, then everything that each fragment it spreads brings along. A
 * fragment that arrives on two ways stands twice: the transport drops the repeats when it sends.
 */
const documentNode = (own: DefinitionNode, fragments: readonly DocumentNode[]): DocumentNode => ({
  kind: Kind.DOCUMENT,
  definitions: [own, ...fragments.flatMap(fragment => fragment.definitions)],
})

/**
 * The result is a whole document, so it can be handed on as one of `fragments`. If a query lists
 * A, and A lists B, the definitions are the query, A, B.
 */
export const fragment = (
  name: string,
  type: string,
  selections: readonly Selection[],
  fragments: readonly DocumentNode[] = [],
): DocumentNode =>
  documentNode(
    {
      kind: Kind.FRAGMENT_DEFINITION,
      name: nameNode(name),
      typeCondition: namedType(type),
      directives: [],
      selectionSet: selectionSet(selections),
    },
    fragments,
  )

const operation =
  (kind: OperationTypeNode) =>
  (
    name: string,
    variables: readonly VariableDefinitionNode[],
    selections: readonly Selection[],
    fragments: readonly DocumentNode[] = [],
  ): DocumentNode =>
    documentNode(
      {
        kind: Kind.OPERATION_DEFINITION,
        operation: kind,
        name: nameNode(name),
        variableDefinitions: variables,
        directives: [],
        selectionSet: selectionSet(selections),
      },
      fragments,
    )

export const query = operation(OperationTypeNode.QUERY)

export const mutation = operation(OperationTypeNode.MUTATION)
