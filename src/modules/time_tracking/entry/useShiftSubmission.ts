import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams, useSetParams } from '@/core/navigation'
import { asOneChange, currentSession, getComplaint, requireSession } from '@/data/http'
import { isRecorded } from '@/data/stores/attendance'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { type DayBreakConfiguration, useClockInBreakConfigurations } from '../records/breakConfigurations'
import { REQUEST_TYPE } from '../records/editRequests'
import { useSaveProjectTimeRecord } from '../records/projects'
import { useClockIn } from '../records/timesheet'
import type { WayOfSaving } from './shiftRules'
import { useShiftRequest } from './useShiftRequest'
import type { ShiftViewData } from './useShiftViewData'
import { useUpdateShiftInconsistencies } from './useUpdateShiftInconsistencies'

export const EVENT_SHIFT_ACTION = { ADD: 'add', EDIT: 'edit' } as const

interface Submission {
  data: ShiftViewData
  wayOfSaving: WayOfSaving
  isProjectChanged: boolean
  /** The entry's kind, when it is a break. */
  breakConfiguration: DayBreakConfiguration | undefined
}

/** What shows a saved entry elsewhere. One that fails leaves it saved, and is made up for by the next look at the day. */
async function runAll(steps: readonly (() => Promise<unknown>)[]) {
  for (const step of steps) await step().catch(() => {})
}

/**
 * Sends the entry, once for each time that the route's `isSubmitting` turns true. Refused, it stays in the form as it
 * was typed.
 */
export function useShiftSubmission({ data, wayOfSaving, isProjectChanged, breakConfiguration }: Submission) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const setParams = useSetParams(ROUTES.clockInShiftView)
  const leaveScreen = useLeaveScreen()
  const params = useScreenParams(ROUTES.clockInShiftView)
  const { selectedPeriodShifts } = useClockIn()
  const { shift, projectTimeRecord, isBookingLost, canEditProjects, refreshElsewhere } = data
  const { hasPaidBreaksFF } = useClockInBreakConfigurations()
  const { createEditRequestForShift } = useShiftRequest(shift)
  const updateShiftInconsistencies = useUpdateShiftInconsistencies(data)
  const { saveProjectTimeRecord } = useSaveProjectTimeRecord(
    params.selectedProjectValue,
    params.selectedSubprojectValue,
    projectTimeRecord,
  )

  const saveProject = () => {
    if (shift.id && shift.workable && canEditProjects && !isBookingLost) saveProjectTimeRecord(shift.id)
  }

  /** A request can't carry the workplace, which nobody has to approve. */
  const saveWorkplace = async () => {
    if (shift.isNew || !shift.hasChanges('workplace_id')) return
    const answer = await shift.save({ workplace_id: shift.get('workplace_id') }, { patch: true })
    if (!isRecorded(answer)) throw new Error('The workplace was not saved')
  }

  const sendRequest = async () => {
    const session = currentSession()
    await saveWorkplace()
    const isSent = await createEditRequestForShift(params.editRequestType ?? REQUEST_TYPE.updateShift)
    if (!isSent) return false
    requireSession(session)
    if (isProjectChanged) saveProject()
    return true
  }

  const logSaving = (action: string) => {
    const isPaidOrNot = hasPaidBreaksFF && !shift.workable
    log(logEvents.timeTracking.editShiftManuallySubmit, {
      action,
      type: shift.workable ? 'shift' : 'break',
      ...(isPaidOrNot && {
        break_type: breakConfiguration?.paid ? 'paid' : 'unpaid',
        break_id: breakConfiguration?.timeSettingsBreakConfigurationId,
      }),
    })
  }

  const saveDirectly = async () => {
    const action = shift.isNew ? EVENT_SHIFT_ACTION.ADD : EVENT_SHIFT_ACTION.EDIT
    const isEndGiven = shift.hasChanges('clock_out')
    // Only what somebody touched: the rest may have changed since, as when they clock out at the same time.
    if (shift.isNew || shift.hasChanges()) {
      const answer = await (shift.isNew ? shift.save() : shift.save(shift.changes, { patch: true }))
      if (!isRecorded(answer)) throw new Error('The entry was not saved')
    }
    saveProject() // at once: what belongs to a change is waited for by whoever signs out
    selectedPeriodShifts.add(shift.toJS())
    logSaving(action)
    await runAll([refreshElsewhere, () => updateShiftInconsistencies(isEndGiven)])
  }

  const onSubmitting = useEffectEvent(async () => {
    tellFailure.takeBack()
    try {
      if (wayOfSaving === 'project') saveProject()
      else if (wayOfSaving === 'direct') await saveDirectly()
      else if (!(await asOneChange(sendRequest))) return setParams({ isSubmitting: false })
      setParams({ isSubmitting: false })
      leaveScreen()
    } catch (failure) {
      const complaint = getComplaint(failure)
      log(complaint ?? t('common.error'))
      tellFailure(complaint)
      setParams({ isSubmitting: false })
    }
  })
  const isSubmitting = params.isSubmitting === true
  useEffect(() => {
    if (isSubmitting) void onSubmitting()
  }, [isSubmitting])
}
