import type { TypedDocumentNode } from '@apollo/client'
import { Kind } from 'graphql'

import { graphqlClient } from './client'

export type MaybeId = number | null | undefined

/** Reads one cached record by its type's name and its id; nothing when it is missing or lacks a field. */
export function readRecord<Data>(fragment: TypedDocumentNode<Data>, typeName: string, id: MaybeId) {
  const [own] = fragment.definitions // what it spreads follows behind
  const fragmentName = own?.kind === Kind.FRAGMENT_DEFINITION ? own.name.value : undefined
  return graphqlClient.readFragment({ id: `${typeName}:${id}`, fragment, fragmentName }) ?? undefined
}
