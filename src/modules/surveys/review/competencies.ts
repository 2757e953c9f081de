import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { competencyOptionsStore, competencyStore } from '@/data/stores/surveys'

/** What the company wants its people to be good at, each with its scale. */
export function useGetCompetencies() {
  const { data: competencies, ...state } = useAsyncData(async () => {
    // The scales first: a competency that shows without its own has no words for its marks.
    for (const store of [competencyOptionsStore(), competencyStore()]) requireSuccess(await store.fetch())
    return competencyStore().models
  }, [])
  return { competencies, ...state }
}
