import { inTime } from '@/core/hooks'
import type { QuestionSet } from '@/data/stores/surveys'

import type { AnswerSheet } from './answerSheets'

/**
 * The platform takes answers once and refuses them after that, also when its first word has got lost on the way. Then
 * the questions themselves say whether they have been answered.
 */
export async function sendOnce(sheet: AnswerSheet, questionGroup: QuestionSet, send: () => Promise<unknown>) {
  try {
    await send()
  } catch (failure) {
    if (failure instanceof Error) sheet.mayHaveArrived = true // a refusal is no error, but the platform's own words
    if (sheet.mayHaveArrived) await inTime(questionGroup.fetch()).catch(() => undefined)
    if (!sheet.mayHaveArrived || !questionGroup.get('answered_at')) throw failure
  }
}
