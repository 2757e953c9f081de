/*
 * Sends the answers to one question group through its create_values call, as final and not as a
 * draft.
 */
import { requireSuccess } from '@/data/http'
import type { Answers, QuestionSet } from '@/data/stores/surveys'

interface Answering {
  questionGroup: QuestionSet
  rawAnswers: Answers
}

/** Rejects unless the platform has taken the answers. */
export async function sendAnswers({ questionGroup, rawAnswers }: Answering, more: object = {}) {
  // The spread comes last, so a field in more replaces one of the same name above it.
  const body = {
    surveys_question_group_id: Number(questionGroup.id),
    answers: rawAnswers,
    is_draft: false,
    ...more,
  }
  return requireSuccess(await questionGroup.rpc('create_values', body))
}

export const sendSurvey = (answering: Answering) => sendAnswers(answering)
