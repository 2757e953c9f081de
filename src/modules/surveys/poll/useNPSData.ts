/*
 * Loads the categories of the poll and offers the sending of a response, both through the shared
 * stores.
 */
import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'

import { npsSurveyCategoriesStore, npsSurveyResponsesStore, type NPSSurveyResponseModel } from './stores'

async function submitNPS(attributes: ReturnType<NPSSurveyResponseModel['toJS']>) {
  requireSuccess(await npsSurveyResponsesStore().create(attributes))
}

/** For an observer: it follows the categories. */
export function useNPSData() {
  const state = useAsyncData(
    async () => requireSuccess(await npsSurveyCategoriesStore().fetch({ remove: true })),
    [],
  )
  // The models are read from the store at render, not from the load's result, so an observer sees
  // later changes too.
  return { ...state, categories: npsSurveyCategoriesStore().models, submitNPS }
}
