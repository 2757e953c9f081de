import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { useIsInFront, useLeaveScreen } from '@/core/navigation'
import { notificationsDialogsStore } from '@/core/permissions'
import { asOneChange, getComplaint, HttpError, mayHaveArrived, requireSuccess } from '@/data/http'
import type { DocumentCollection } from '@/data/stores/documents'
import { leaveStore, type LeaveModel } from '@/data/stores/timeoff'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { uploadAttachments } from '../attachments/uploadAttachments'
import { describeFailure } from './describeFailure'
import { fetchStats } from './fetchStats'
import { LEAVE_FORM_ERRORS, type LeaveField, type LeaveFormErrors } from './leaveErrors'

interface Submission {
  leave: LeaveModel
  documents: DocumentCollection
  maySave: boolean
}

/** The failure itself would take the reason for a sick leave along. */
function report(failure: unknown, action: string) {
  const status = failure instanceof HttpError ? (failure.status ?? 'no answer') : 'refused'
  ErrorLogger.trackError(new Error(`A leave could not be ${action}: ${status}`), { type: 'TimeOff' })
}

/** What is wrong with one day may be put right by the other. */
const DAYS: readonly LeaveField[] = ['start_on', 'finish_on']

/**
 * Saves the leave with its attachments, or deletes it, and then leaves the form. Refused, all stays as it was. For an
 * observer.
 */
export function useLeaveSubmission({ leave, documents, maySave }: Submission) {
  const tellFailure = useFailureToast()
  const leaveScreen = useLeaveScreen()
  const { isBusy, run } = useSingleRun()
  const [refused, setRefused] = useState<{ errors: LeaveFormErrors; leave: ReturnType<LeaveModel['toJS']> }>()
  const isInFront = useIsInFront()

  const saveLeave = async () => {
    const before = leaveStore().get(leave.id)?.effectiveAllowance.allowance
    requireSuccess(await leave.saveByType(), leave.id)
    // Neither the draft itself, which may be edited further after a failed upload, nor what was only looked at in it.
    leaveStore().add(leave.committedAttributes)
    void fetchStats(leave, before)
  }

  const submit = (action: string, steps: () => Promise<void>) =>
    run(async () => {
      tellFailure.takeBack()
      try {
        await asOneChange(steps)
        leaveScreen()
      } catch (failure) {
        report(failure, action)
        const { errors: found, message, needsToast } = describeFailure(failure, leave.unit)
        // Somebody who looks at something else by now sees no field.
        const unseen = isInFront() ? undefined : getComplaint(failure)
        if (needsToast || !isInFront()) tellFailure(message ?? unseen)
        if (!mayHaveArrived(failure))
          await leaveStore()
            .readAgain(leave)
            .catch(() => {})
        setRefused({ errors: found ?? {}, leave: leave.toJS() }) // with what others have changed meanwhile
      }
    })

  const handleSave = () =>
    submit('saved', async () => {
      log(logEvents.timeOff.submitRequest)
      if (maySave) await saveLeave()
      // The days that it takes come with this reading; the leave stands without them, so that nobody waits.
      leaveStore()
        .get(leave.id)
        ?.fetch()
        .catch(() => {})
      if (leave.leaveType?.acceptsAttachment) await uploadAttachments(documents, leave)
      void notificationsDialogsStore().setCurrentSection('timeOff')
    })

  const handleDelete = () =>
    submit('deleted', async () => {
      requireSuccess(await leave.destroy({ data: { id: leave.id } }))
      void fetchStats(leave)
    })

  // What has been put right since isn't called wrong any longer.
  const errors: LeaveFormErrors = {}
  const isAsRefused = (field: LeaveField) => refused?.leave[field] === leave.get(field)
  for (const field of LEAVE_FORM_ERRORS) {
    const cause = DAYS.includes(field) ? DAYS : [field]
    if (cause.every(isAsRefused)) errors[field] = refused?.errors[field]
  }
  return { isBusy, errors, handleSave, handleDelete }
}
