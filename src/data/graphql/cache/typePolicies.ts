import type {
  FieldMergeFunction,
  FieldPolicy,
  FieldReadFunction,
  Reference,
  StoreObject,
  TypePolicies,
} from '@apollo/client'

import { RESOURCE_REGISTRY_FINDERS, RESOURCE_REGISTRY_NAMESPACES } from '../resourceRegistry'

/**
 * A finder reads as the cached record of its `id`, whichever answer brought that record. That there is none is an answer,
 * too: without it, a mounted query would ask again and again.
 */
const readById =
  (typeName: string): FieldReadFunction =>
  (stored, { args, canRead, toReference }) => {
    const id: unknown = args?.id
    if (typeof id !== 'number' && typeof id !== 'string') return undefined
    const record = toReference({ __typename: typeName, id })
    return stored === null && !canRead(record) ? null : record
  }

/**
 * The entries of `currents` have no id. Most queries ask for a part of them, and would wipe the signed-in
 * context if their answer replaced it. The list is as long as the new answer's: an empty one means signed out.
 */
const mergeCurrents: FieldMergeFunction<readonly (StoreObject | Reference)[]> = (
  stored = [],
  incoming,
  { mergeObjects },
) =>
  incoming.map((entry, index) => {
    const before = stored[index]
    return before ? mergeObjects(before, entry) : entry
  })

/**
 * Lists of expense groups come without the groups' papers, as an empty list. Only a question for the papers or a save that
 * takes some away may say that there are none.
 */
const mergePapers: FieldMergeFunction<readonly (StoreObject | Reference)[]> = (
  stored,
  incoming,
  { variables },
) => {
  const isSure = incoming.length > 0 || !!variables?.includeAttachments || !!variables?.filesIdToRemove
  return isSure ? incoming : (stored ?? incoming)
}

/**
 * How answers meet in the cache. Queries reach the same namespaces with different fields, so namespaces merge;
 * within them a new answer for a field replaces the old one, but for permissions: each query asks for the verbs
 * that it needs, and the answers to the others still hold.
 */
export function createTypePolicies(): TypePolicies {
  const fieldsByType: Record<string, Record<string, FieldPolicy>> = {}
  const add = (type: string, field: string, policy: FieldPolicy) => {
    fieldsByType[type] = { ...fieldsByType[type], [field]: policy }
  }

  for (const namespace of RESOURCE_REGISTRY_NAMESPACES) {
    add('Query', namespace, { merge: true })
    add(namespace, '_policies', { merge: true })
  }
  for (const { rootTypeName, fieldName, typeName } of RESOURCE_REGISTRY_FINDERS) {
    add(rootTypeName, fieldName, { read: readById(typeName) })
    add(typeName, '_policies', { merge: true })
  }
  add('apiCore', 'currents', { merge: mergeCurrents })
  // Rights on the same people are asked for in two forms, as nodes and as edges: neither may drop the other.
  add('employees', 'employeesConnection', { merge: true })
  add('ExpensesExpensableGroup', 'files', { merge: mergePapers })
  add('PerformanceAgreement', 'actionItemsInfo', { merge: false })

  return Object.fromEntries(Object.entries(fieldsByType).map(([type, fields]) => [type, { fields }]))
}
