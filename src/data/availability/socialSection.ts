import { graphqlClient } from '@/data/graphql'
import { GetFeatureAvailabilitiesDocument } from '@/data/graphql/generated/operations/GetFeatureAvailabilities'
import { hasFeature } from '@/data/rights'

import { findFeature, toFeatureQuestion } from './features'
import type { FeatureId } from './ids'

/** Whether the company has a feature, outside of any screen. The platform is asked once: several widgets want to know. */
export async function getFeatureAvailability(id: FeatureId): Promise<boolean> {
  const { data } = await graphqlClient.query({
    query: GetFeatureAvailabilitiesDocument,
    variables: toFeatureQuestion(id),
  })
  return findFeature(data, id)?.available ?? false
}

/** Whether the company has communities; known at once until companies are moved to packages. */
export const isSocialSectionVisible = (): boolean | Promise<boolean> =>
  hasFeature('dev_packaging_paywalls') ? getFeatureAvailability('communities_core') : true
