import { useQuery } from '@apollo/client/react'

import { ProductUpdatesPoliciesDocument } from '@/data/graphql/generated/operations/ProductUpdatesPolicies'

/** What somebody may see of the product's news. Nothing, until the platform has said so. */
export function useProductUpdatesPolicies() {
  const { data } = useQuery(ProductUpdatesPoliciesDocument)
  const policies = data?.productUpdates?._policies
  return {
    seeProductUpdatesPage: policies?.sidebarSeeProductUpdatesSubLevelItem?.can ?? false,
    seeUpsellButton: policies?.upsellButtonSeeUpsellButton?.can ?? false,
  }
}
