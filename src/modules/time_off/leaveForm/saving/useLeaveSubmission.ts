import { useEffect, useRef, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { useLeaveScreen } from '@/core/navigation'
import { inTime, sendInTime, useSingleRun } from '@/core/hooks'
import { notificationsDialogsStore } from '@/core/permissions'
import { getComplaint, hasSucceeded, HttpError } from '@/data/http'
import type { DocumentCollection } from '@/data/stores/documents'
import { leaveStore, type LeaveModel, type LeaveUnit } from '@/data/stores/timeoff'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { uploadAttachments } from '../attachments/uploadAttachments'
import { getActiveTabByLeave } from '../units/tabs'
import { describeFailure } from './describeFailure'
import { fetchStats } from './fetchStats'
import type { LeaveFormErrors } from './leaveErrors'
import { createOnce } from './lostCreation'

interface Submission {
  leave: LeaveModel
  documents: DocumentCollection
  activeTab: LeaveUnit
  maySave: boolean
}

/** The failure itself would take the reason for a sick leave along. */
function report(failure: unknown, action: string) {
  const status = failure instanceof HttpError ? (failure.status ?? 'no answer') : 'refused'
  ErrorLogger.trackError(new Error(`A leave could not be ${action}: ${status}`), { type: 'TimeOff' })
}

const isGone = (failure: unknown) => failure instanceof HttpError && failure.status === 404

/** Saves the leave with its attachments, or deletes it, and then leaves the form. Refused, all stays as it was. */
export function useLeaveSubmission({ leave, documents, activeTab, maySave }: Submission) {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const { isBusy, run } = useSingleRun()
  const [errors, setErrors] = useState<LeaveFormErrors>({})
  const savedTab = useRef(getActiveTabByLeave(leave))
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  const saveLeave = async () => {
    if (!leave.isNew && !leave.hasChanges() && activeTab === savedTab.current) return
    const before = leaveStore().get(leave.id)?.effectiveAllowance.allowance
    const save = () => sendInTime(signal => leave.saveByType(activeTab, { signal }))
    const answer = await (leave.isNew ? createOnce(leave, save) : save())
    if (!hasSucceeded(answer, leave.id)) throw new Error('The leave was not saved')
    savedTab.current = activeTab
    leaveStore().add(leave.toJS()) // not the draft itself, which may be edited further after a failed upload
    void fetchStats(leave, before)
  }

  const submit = (action: string, steps: () => Promise<void>) =>
    run(async () => {
      try {
        await steps()
        leaveScreen()
      } catch (failure) {
        report(failure, action)
        const { errors: found, message, needsToast } = describeFailure(failure, activeTab)
        if (found) setErrors(found)
        // Somebody who has left the form meanwhile sees no field any more.
        const unseen = isOpen.current ? undefined : getComplaint(failure)
        if (needsToast || !isOpen.current) showToast(message ?? unseen ?? t('common.error'), 'error')
      }
    })

  const handleSave = () =>
    submit('saved', async () => {
      void log(logEvents.timeOff.submitRequest)
      if (maySave) await saveLeave()
      // The days that it takes come with this reading; the leave stands without them, too.
      const reading = inTime(leave.fetch()).then(
        answer => hasSucceeded(answer) && leaveStore().add(leave.toJS()),
        () => {},
      )
      if (leave.leaveType?.acceptsAttachment) await uploadAttachments(documents, leave)
      await reading
      void notificationsDialogsStore().setCurrentSection('timeOff')
    })

  const handleDelete = () =>
    submit('deleted', async () => {
      const held = leaveStore().get(leave.id) ?? leave
      try {
        const answer = await inTime(held.destroy({ data: { id: leave.id } }))
        if (!hasSucceeded(answer)) throw new Error('The leave was not deleted')
      } catch (failure) {
        if (!isGone(failure)) throw failure // somebody else was faster, or an answer was lost
        leaveStore().remove(held)
      }
      void fetchStats(leave)
    })

  return { isBusy, errors, handleSave, handleDelete }
}
