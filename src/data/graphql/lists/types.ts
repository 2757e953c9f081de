import type { OperationVariables, TypedDocumentNode } from '@apollo/client'

/** The field of an answer that a list is read from: `queryName` within the namespace `root`. */
export type ListField<
  Data,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
> = NonNullable<NonNullable<Data[Root]>[Name]>

export interface ListQueryOptions<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
> {
  query: TypedDocumentNode<Data, Variables>
  /** The namespace, the answer's top-level field. */
  root: Root
  /** The namespace's field that holds the list. */
  queryName: Name
  variables?: Variables
  /** Sends nothing and holds no item. */
  skip?: boolean
}

export interface ListQueryResult<Item> {
  items: Item[]
  loading: boolean
  refresh: () => Promise<void>
  refreshing: boolean
  totalResults: number | undefined
}
