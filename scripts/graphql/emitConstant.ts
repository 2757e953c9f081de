/*
 * Turns a parsed operation or fragment into the source text of nested builder calls.
 * `emitConstant` is the way in; from there selections, fields, arguments and values call each
 * other down the syntax tree, and each returns a string. Optional parts return undefined, which
 * `call` drops or spells out by position. Syntax that the builders have no form for throws instead
 * of being left out.
 */
import { Kind, visit } from 'graphql'
import type {
  ArgumentNode,
  DefinitionNode,
  DirectiveNode,
  FieldNode,
  FragmentDefinitionNode,
  OperationDefinitionNode,
  SelectionNode,
  TypeNode,
  ValueNode,
  VariableDefinitionNode,
} from 'graphql'

/** Writes the TypeScript expression that builds a definition with the builders of src/data/graphql/syntax. */

const text = (value: string) => JSON.stringify(value)
const list = (entries: string[]) => `[${entries.join(', ')}]`

/**
 * Undefined at the end is cut off, and between other arguments it is written out to keep their
 * places: ['"a"', undefined, '"b"', undefined] gives `name("a", undefined, "b")`.
 */
function call(name: string, args: (string | undefined)[]) {
  const last = args.findLastIndex(arg => arg !== undefined)
  return `${name}(${args
    .slice(0, last + 1)
    .map(arg => arg ?? 'undefined')
    .join(', ')})`
}

/**
 * Enums are wrapped in `choice` because a bare quoted word would read as a string. Floats and null
 * end in the error below.
 */
function emitValue(value: ValueNode): string {
  switch (value.kind) {
    case Kind.VARIABLE:
      return call('variable', [text(value.name.value)])
    case Kind.ENUM:
      return call('choice', [text(value.value)])
    case Kind.STRING:
      return text(value.value)
    case Kind.INT:
      return value.value
    case Kind.BOOLEAN:
      return String(value.value)
    case Kind.LIST:
      return list(value.values.map(emitValue))
    case Kind.OBJECT:
      return call('record', [emitEntries(value.fields)])
    default:
      throw new Error(
        `No document has held a ${value.kind} so far: teach it to syntax.ts and emitConstant.ts`,
      )
  }
}

const emitEntries = (entries: readonly Pick<ArgumentNode, 'name' | 'value'>[]) =>
  `{ ${entries.map(entry => `${entry.name.value}: ${emitValue(entry.value)}`).join(', ')} }`

const emitArguments = (args: readonly ArgumentNode[] = []) => (args.length ? emitEntries(args) : undefined)

/**
 * Wrappers are written from the outside in: `[ID!]!` becomes `required(listOf(required("ID")))`.
 */
function emitType(type: TypeNode): string {
  if (type.kind === Kind.NAMED_TYPE) return text(type.name.value)
  return call(type.kind === Kind.LIST_TYPE ? 'listOf' : 'required', [emitType(type.type)])
}

const emitVariable = ({ variable, type, defaultValue }: VariableDefinitionNode) =>
  call('declare', [text(variable.name.value), emitType(type), defaultValue && emitValue(defaultValue)])

const emitDirectives = (directives: readonly DirectiveNode[] = []) =>
  directives.length
    ? list(
        directives.map(({ name, arguments: args }) =>
          call('directive', [text(name.value), emitArguments(args)]),
        ),
      )
    : undefined

/**
 * A field with nothing but a name is just its quoted name, which `list` puts beside the calls of
 * fuller ones.
 */
function emitField({ name, alias, arguments: args, directives = [], selectionSet }: FieldNode) {
  const isPlain = !alias && !args?.length && !directives.length && !selectionSet
  if (isPlain) return text(name.value)
  // With an alias or directives but no arguments, `{}` fills the third place: `t: title` becomes
  // `field("title", undefined, {}, "t")`.
  return call('field', [
    text(name.value),
    selectionSet && emitSelections(selectionSet.selections),
    emitArguments(args) ?? (alias || directives.length ? '{}' : undefined),
    alias && text(alias.value),
    emitDirectives(directives),
  ])
}

function emitSelection(selection: SelectionNode): string {
  if (selection.kind === Kind.FIELD) return emitField(selection)
  if (selection.kind === Kind.FRAGMENT_SPREAD) {
    return call('spread', [text(selection.name.value), emitDirectives(selection.directives)])
  }
  if (!selection.typeCondition || selection.directives?.length) {
    throw new Error('An inline fragment needs a type and takes no directives: teach it to syntax.ts')
  }
  return call('on', [
    text(selection.typeCondition.name.value),
    emitSelections(selection.selectionSet.selections),
  ])
}

const emitSelections = (selections: readonly SelectionNode[]) => list(selections.map(emitSelection))

/** The fragments that a definition spreads itself, once each, in the order of their first spread. */
export function directSpreads(definition: DefinitionNode) {
  const names = new Set<string>()
  // `void` matters: `visit` takes a returned value as a replacement for the node, and `add`
  // returns the set.
  visit(definition, { FragmentSpread: spread => void names.add(spread.name.value) })
  return [...names]
}

/**
 * `included` names the constants of the fragments spread here, so those must be in scope where the
 * text is placed. An operation's own kind is the builder's name, and its list of variables is
 * written even when empty: `query("Me", [], ["id"])`.
 */
export function emitConstant(definition: OperationDefinitionNode | FragmentDefinitionNode, name: string) {
  const fragments = directSpreads(definition).map(spread => `${spread}FragmentDoc`)
  const selections = emitSelections(definition.selectionSet.selections)
  const included = fragments.length ? list(fragments) : undefined
  return definition.kind === Kind.FRAGMENT_DEFINITION
    ? call('fragment', [text(name), text(definition.typeCondition.name.value), selections, included])
    : call(definition.operation, [
        text(name),
        list((definition.variableDefinitions ?? []).map(emitVariable)),
        selections,
        included,
      ])
}
