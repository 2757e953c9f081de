import { hasSucceeded } from '@/data/http'
import { competencyOptionsStore, competencyStore } from '@/data/stores/surveys'

import { useLoaded } from '../records/useLoaded'

/** What the company wants its people to be good at, each with its scale. */
export function useGetCompetencies() {
  const { loaded: competencies, ...state } = useLoaded(async () => {
    // The scales first: a competency that shows without its own has no words for its marks.
    for (const store of [competencyOptionsStore(), competencyStore()])
      if (!hasSucceeded(await store.fetch())) throw new Error('The competencies were not brought')
    return competencyStore().models
  }, [])
  return { competencies, ...state }
}
