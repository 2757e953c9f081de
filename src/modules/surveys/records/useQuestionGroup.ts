import { hasSucceeded } from '@/data/http'
import { QuestionGroupModel } from '@/data/stores/surveys'

import { useLoaded } from './useLoaded'

/** The questions of a survey or a poll. */
export function useQuestionGroup(id: number) {
  const { loaded: questionGroup, ...state } = useLoaded(async () => {
    const group = new QuestionGroupModel({ id })
    if (!hasSucceeded(await group.fetch())) throw new Error('The questions were not brought')
    return group.has('questions') ? group : undefined
  }, [id])
  return { questionGroup, ...state }
}
