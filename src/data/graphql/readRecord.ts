import type { TypedDocumentNode } from '@apollo/client'

import { graphqlClient } from './client'

export type MaybeId = number | null | undefined

/** Reads one cached record by its type's name and its id; nothing when it is missing or lacks a field. */
export const readRecord = <Data>(fragment: TypedDocumentNode<Data>, typeName: string, id: MaybeId) =>
  graphqlClient.readFragment({ id: `${typeName}:${id}`, fragment }) ?? undefined
