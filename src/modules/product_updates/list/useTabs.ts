/*
 * Asks for the parts of the product in the language of the articles, turns the nodes into models
 * and then reshapes those into tabs for the filter bar of the list.
 */
import { usePaginatedListQuery } from '@/data/graphql'
import {
  AllProductUpdateModulesDocument,
  type AllProductUpdateModulesQuery,
} from '@/data/graphql/generated/operations/AllProductUpdateModules'

import { useArticleLocale } from '../records/locale'
import { ProductUpdateModuleModel } from '../records/models'

type Nodes = NonNullable<AllProductUpdateModulesQuery['productUpdates']>['updateModulesConnection']['nodes']

/**
 * Stands outside the hook, so the query gets the same formatter function on every render.
 */
const toModels = (nodes: Readonly<Nodes>) => nodes.map(node => new ProductUpdateModuleModel(node))

export function useProductUpdateModules() {
  const locale = useArticleLocale()
  const { items, loading, refresh, refreshing } = usePaginatedListQuery({
    query: AllProductUpdateModulesDocument,
    root: 'productUpdates',
    queryName: 'updateModulesConnection',
    variables: { preview: false, locale },
    formatter: toModels,
  })
  return { updateModules: items, loading, refresh, refreshing }
}

/** One for each part of the product that has news. */
export function useTabs() {
  const { updateModules, loading } = useProductUpdateModules()
  // The value comes back when a tab is chosen and then goes out as moduleIdentifier in the request
  // for articles.
  const tabs = updateModules.map(({ id, name, urlIdentifier }) => ({ id, title: name, value: urlIdentifier }))
  return { tabs, loadingTabs: loading }
}
