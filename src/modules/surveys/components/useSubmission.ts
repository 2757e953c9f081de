import { useEffect } from 'react'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useIsThere, useLeaveScreen } from '@/core/navigation'
import { createOnce, explainFailure, LateArrival, requireSuccess } from '@/data/http'
import { dropInboxRequests, refreshInboxRequests } from '@/data/stores/notifications'
import type { QuestionSet } from '@/data/stores/surveys'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { type AnswerSheet, answerSheets } from '../records/answerSheets'
import { describeFailure } from '../records/describeFailure'
import { formTexts } from './formTexts'

export interface Submission {
  kind: keyof typeof formTexts
  sheet: AnswerSheet
  questionGroup: QuestionSet | undefined
  /** Rejects unless the platform has taken the answers. */
  send: (questionGroup: QuestionSet) => Promise<unknown>
  onSent?: () => void
}

/** Sends the answers, and closes the form once they are taken. If they are not, everything stays as it was. */
export function useSubmission({ kind, sheet, questionGroup, send, onSent }: Submission) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const texts = formTexts[kind]
  const isThere = useIsThere()

  const submit = async () => {
    if (sheet.state !== 'open' || !questionGroup) return
    const tell = (outcome: object) => {
      log(texts.submitEvent, { ...outcome, questionGroupId: questionGroup.id })
    }
    const find = async () => {
      requireSuccess(await questionGroup.fetch())
      return !!questionGroup.get('answered_at') || undefined
    }
    tellFailure.takeBack()
    sheet.become('sending')
    try {
      const { answers, assessments } = sheet
      const create = async () => !!(await send(questionGroup))
      await createOnce(`answers to ${questionGroup.url()}`, { answers, assessments }, { create, find })
    } catch (failure) {
      sheet.become('open')
      tell({ is_success: false, error_code: describeFailure(failure) })
      if (failure instanceof LateArrival) onSent?.() // the platform takes answers once
      return tellFailure(explainFailure(failure))
    }
    answerSheets().drop(sheet)
    onSent?.()
    tell({ is_success: true })
    showToast(t(texts.submitted))
    dropInboxRequests(
      ({ type, resourceIdentifier }) =>
        resourceIdentifier === Number(questionGroup.id) && !!type?.startsWith('pending_question_group_'),
    )
    sheet.become('sent')
    // Whoever has gone back already looks at a list that still asks for what has just been answered.
    if (!isThere()) await refreshInboxRequests()
  }

  // Whoever left meanwhile and came back has the same sheet on another screen.
  const leaveScreen = useEffectEvent(useLeaveScreen())
  const isSent = sheet.state === 'sent'
  useEffect(() => {
    if (isSent) leaveScreen()
  }, [isSent])

  return submit
}
