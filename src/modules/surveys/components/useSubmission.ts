import { useEffect } from 'react'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useIsThere, useLeaveScreen } from '@/core/navigation'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { createOnce, explainFailure, LateArrival, requireSuccess } from '@/data/http'
import type { QuestionSet } from '@/data/stores/surveys'
import { useToast } from '@/orlim/organisms/ToastProvider'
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

/** Takes what has been answered out of the inbox: its list may be a while on its way, and would ask for it again. */
const dropFromInbox = (questionGroupId: number) =>
  void graphqlClient.cache.updateQuery({ query: ListInboxRequestsDocument }, known => {
    if (!known?.notifications) return known
    const requests = known.notifications.requests.filter(
      ({ type, resourceIdentifier }) =>
        resourceIdentifier !== questionGroupId || !type?.startsWith('pending_question_group_'),
    )
    return { ...known, notifications: { ...known.notifications, requests } }
  })

/** Sends the answers, and closes the form once they are taken. If they are not, everything stays as it was. */
export function useSubmission({ kind, sheet, questionGroup, send, onSent }: Submission) {
  const { t } = useTranslation()
  const showToast = useToast()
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
    sheet.become('sending')
    try {
      const { answers, assessments } = sheet
      const create = async () => !!(await send(questionGroup))
      await createOnce(`answers to ${questionGroup.url()}`, { answers, assessments }, { create, find })
    } catch (failure) {
      sheet.become('open')
      tell({ is_success: false, error_code: describeFailure(failure) })
      if (failure instanceof LateArrival) onSent?.() // the platform takes answers once
      return showToast(explainFailure(failure), 'error')
    }
    answerSheets().drop(sheet)
    onSent?.()
    tell({ is_success: true })
    showToast(t(texts.submitted))
    dropFromInbox(Number(questionGroup.id))
    sheet.become('sent')
    // Whoever has gone back already looks at a list that still asks for what has just been answered.
    if (!isThere()) await fetchQuery(ListInboxRequestsDocument).catch(() => undefined)
  }

  // Whoever left meanwhile and came back has the same sheet on another screen.
  const leaveScreen = useEffectEvent(useLeaveScreen())
  const isSent = sheet.state === 'sent'
  useEffect(() => {
    if (isSent) leaveScreen()
  }, [isSent])

  return submit
}
