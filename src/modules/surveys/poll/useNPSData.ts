import { inTime, useAsyncData } from '@/core/hooks'
import { hasSucceeded } from '@/data/http'

import { npsSurveyCategoriesStore, npsSurveyResponsesStore, type NPSSurveyResponseModel } from './stores'

async function submitNPS(attributes: ReturnType<NPSSurveyResponseModel['toJS']>) {
  const answer = await inTime(npsSurveyResponsesStore().create(attributes))
  if (!hasSucceeded(answer)) throw new Error('The poll was not taken')
}

/** For an observer: it follows the categories. */
export function useNPSData() {
  const { loading } = useAsyncData(
    () => inTime(npsSurveyCategoriesStore().fetch({ remove: true })).catch(() => {}), // people can go on without
    [],
  )
  return { loading, categories: npsSurveyCategoriesStore().models, submitNPS }
}
