import { fetchQuery } from '@/data/graphql'
import { GetFeatureAvailabilitiesDocument } from '@/data/graphql/generated/operations/GetFeatureAvailabilities'
import { hasFeature } from '@/data/rights'

import type { FeatureId } from './ids'

/** Asks the platform whether the company has a feature, outside of any screen. */
export async function getFeatureAvailability(id: FeatureId): Promise<boolean> {
  const answer = await fetchQuery(GetFeatureAvailabilitiesDocument, { modules: [], ids: [id] })
  return answer.companies?.featureAvailabilities[0]?.available ?? false
}

/** Whether the company has communities; known at once until companies are moved to packages. */
export const isSocialSectionVisible = (): boolean | Promise<boolean> =>
  hasFeature('dev_packaging_paywalls') ? getFeatureAvailability('communities_core') : true
