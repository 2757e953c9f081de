import { useAnswer } from '@/data/graphql'
import {
  ProductUpdatesPoliciesDocument,
  type ProductUpdatesPoliciesQuery,
} from '@/data/graphql/generated/operations/ProductUpdatesPolicies'

function readPolicies(data: ProductUpdatesPoliciesQuery | undefined) {
  const policies = data?.productUpdates?._policies
  return {
    seeProductUpdatesPage: policies?.sidebarSeeProductUpdatesSubLevelItem?.can ?? false,
    seeUpsellButton: policies?.upsellButtonSeeUpsellButton?.can ?? false,
  }
}

/** What somebody may see of the product's news. Nothing, until the platform has said so. */
export function useProductUpdatesPolicies() {
  const { data, ...question } = useAnswer(ProductUpdatesPoliciesDocument, { variables: {} })
  return { ...question, ...readPolicies(data) }
}
