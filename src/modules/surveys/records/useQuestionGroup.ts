/*
 * Loads a question group anew for each id, into a fresh model and not from a store.
 */
import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { QuestionGroupModel } from '@/data/stores/surveys'

/** The questions of a survey or a poll. */
export function useQuestionGroup(id: number) {
  const { data: questionGroup, ...state } = useAsyncData(async () => {
    const group = new QuestionGroupModel({ id })
    requireSuccess(await group.fetch())
    // A group that comes without questions is given back as undefined, like one that hasn't
    // loaded.
    return group.has('questions') ? group : undefined
  }, [id])
  return { questionGroup, ...state }
}
