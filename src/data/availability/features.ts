import { useAnswer } from '@/data/graphql'
import {
  GetFeatureAvailabilitiesDocument,
  type GetFeatureAvailabilitiesQuery,
} from '@/data/graphql/generated/operations/GetFeatureAvailabilities'

import { Features, type FeatureId } from './ids'

type Availability = NonNullable<GetFeatureAvailabilitiesQuery['companies']>['featureAvailabilities'][number]

/** The first screens want to know about these: whoever asks first asks for all of them. */
const askedTogether: FeatureId[] = [
  Features.communities_core,
  Features.projects_management,
  Features.projects_with_subprojects,
  Features.time_tracking_edit_timesheet_authorization,
]

export const toFeatureQuestion = (id: FeatureId) => ({
  modules: [],
  ids: askedTogether.includes(id) ? askedTogether : [id],
})

export const findFeature = (answer: GetFeatureAvailabilitiesQuery | undefined, id: FeatureId) =>
  answer?.companies?.featureAvailabilities.find(feature => feature.id === id)

/** Whether the company has a feature. It has, once `loading` is over and the answer says `available`. */
export function useFeatureAvailability(id: FeatureId) {
  const { data, ...question } = useAnswer(GetFeatureAvailabilitiesDocument, {
    variables: toFeatureQuestion(id),
  })
  const featureAvailability: Pick<Availability, 'id' | 'available'> & Partial<Availability> = findFeature(
    data,
    id,
  ) ?? { id, available: false }
  return { ...question, featureAvailability }
}
