import { usePaginatedListQuery } from '@/data/graphql'
import {
  AllProductUpdatesDocument,
  type AllProductUpdatesQuery,
} from '@/data/graphql/generated/operations/AllProductUpdates'

import { useArticleLocale } from './locale'
import { ProductUpdateModel } from './models'

type Nodes = NonNullable<AllProductUpdatesQuery['productUpdates']>['updatesConnection']['nodes']

const toModels = (nodes: Readonly<Nodes>) => nodes.map(node => new ProductUpdateModel(node))

/** The articles in the person's language, the newest first: all, one of them, or those about a part of the product. */
export function useProductUpdates(variables: { slug?: string; moduleIdentifier?: string } = {}) {
  const locale = useArticleLocale()
  const { items, ...list } = usePaginatedListQuery({
    query: AllProductUpdatesDocument,
    root: 'productUpdates',
    queryName: 'updatesConnection',
    variables: { ...variables, locale },
    formatter: toModels,
  })
  return { ...list, updates: items }
}
