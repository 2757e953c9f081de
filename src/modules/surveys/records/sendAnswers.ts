import { sendInTime } from '@/core/hooks'
import { hasSucceeded } from '@/data/http'
import type { Answers, QuestionSet } from '@/data/stores/surveys'

interface Answering {
  questionGroup: QuestionSet
  rawAnswers: Answers
}

/** Rejects unless the platform has taken the answers. */
export async function sendAnswers({ questionGroup, rawAnswers }: Answering, more: object = {}) {
  const body = {
    surveys_question_group_id: Number(questionGroup.id),
    answers: rawAnswers,
    is_draft: false,
    ...more,
  }
  const answer = await sendInTime(signal => questionGroup.rpc('create_values', body, { signal }))
  if (!hasSucceeded(answer)) throw new Error('The answers were not taken')
  return answer
}

export const sendSurvey = (answering: Answering) => sendAnswers(answering)
