import { useQuery } from '@apollo/client/react'

import {
  GetFeatureAvailabilitiesDocument,
  type GetFeatureAvailabilitiesQuery,
} from '@/data/graphql/generated/operations/GetFeatureAvailabilities'

import type { FeatureId } from './ids'

type Availability = NonNullable<GetFeatureAvailabilitiesQuery['companies']>['featureAvailabilities'][number]

/** Whether the company has a feature. It has, once `loading` is over and the answer says `available`. */
export function useFeatureAvailability(id: FeatureId) {
  const { loading, data, refetch } = useQuery(GetFeatureAvailabilitiesDocument, {
    variables: { modules: [], ids: [id] },
  })
  const featureAvailability: Pick<Availability, 'id' | 'available'> & Partial<Availability> = data?.companies
    ?.featureAvailabilities[0] ?? { id, available: false }
  return { loading, refetch, featureAvailability }
}
