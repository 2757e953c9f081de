/*
 * Edits a draft of one entry and decides how it may be saved. The fields write to the draft, and
 * each render compares it with its committed attributes to learn what changed. Those facts, the
 * rights and the review state go through getShiftRules and then getWayOfSaving, whose result
 * useShiftSubmission receives. Pressing save first passes the break rules and the automatic break
 * question, and then sets isSubmitting in the route's parameters, which makes the screen busy.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useFirstLoad } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams, useSetParams } from '@/core/navigation'
import { useTimeTrackingFeature } from '@/data/availability'
import { lossOf } from '@/data/graphql'
import { type ShiftAttributes, ShiftModel } from '@/data/stores/attendance'
import { employeeStore } from '@/data/stores/people'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { getSelectedBreak } from '../components/fields/getSelectedBreak'
import {
  useClockInBreakConfigurations,
  useGetAttendanceBreakConfigurationsRange,
} from '../records/breakConfigurations'
import { useValidateBreakDurationRules } from '../records/breakRules'
import { REQUEST_TYPE } from '../records/editRequests'
import { useStartDay } from '../records/startDay'
import { AutoBreakAlert } from './AutoBreakAlert'
import { useIsInFuture } from './isInFuture'
import { RestTimeModal } from './RestTimeModal'
import { ShiftForm } from './ShiftForm'
import { ShiftFormSkeleton } from './ShiftFormSkeleton'
import { getShiftRules, getWayOfSaving } from './shiftRules'
import { useShiftDeletion } from './useShiftDeletion'
import { useShiftSubmission } from './useShiftSubmission'
import { useShiftViewData } from './useShiftViewData'

/** One entry of the timesheet: a new one, or one that is put right, by oneself or with a manager's approval. */
const ShiftView = observer(function ShiftView() {
  const { t } = useTranslation()
  const setParams = useSetParams(ROUTES.clockInShiftView)
  const leaveScreen = useLeaveScreen()
  const params = useScreenParams(ROUTES.clockInShiftView)
  // Both live in the route's parameters, not in local state, and count as false when they are
  // absent.
  const { exceedsThreshold = false, isSubmitting = false } = params
  const data = useShiftViewData()
  const { shift, date, canEditProjects } = data
  // It may have been ended elsewhere since the form was opened.
  const isLatestOpen = params.isLatestOpen === true && !shift.committedAttributes.clock_out
  // A second model of the committed values alone. The start day and the review check have to judge
  // what is stored, not what the fields have just changed.
  const stored = new ShiftModel(shift.committedAttributes)
  const startDay = useStartDay(stored, day => {
    const date = dateToBackendString(day)
    // Date and day are set together, because they describe the same day: moving from 31 January to
    // the next day has to give day 1, not 31. A day that is already set writes nothing.
    if (date !== shift.get('date')) shift.set({ date, day: day.day })
  })
  // The workplace is kept apart from the other attributes, because changing it alone doesn't need
  // a request. With only workplace_id changed, this is true and isShiftFieldChanged stays false.
  const isWorkplaceChanged = shift.hasChanges('workplace_id')
  const changed = Object.keys(shift.changes) as (keyof ShiftAttributes)[]
  const isShiftFieldChanged = changed.some(name => name !== 'workplace_id' && shift.hasChanges(name))
  // Set by the project field, as the shift's changes know nothing of projects.
  const [isProjectChanged, setIsProjectChanged] = useState(false)
  const [isRestTimeModalVisible, setIsRestTimeModalVisible] = useState(false)

  // Shared by the rules and the way of saving, so that both judge the same facts. They come from
  // the draft: switching a new entry from work to break changes the rules at once.
  const entry = {
    isNew: shift.isNew,
    isWorkable: Boolean(shift.workable),
    isOpen: shift.isOpen,
    canEditProjects,
  }
  const approval = useTimeTrackingFeature('time_tracking_edit_timesheet_authorization')
  // One reviewed mark is enough, on the stored entry or on its day. A period that isn't there
  // counts as not reviewed.
  const rules = getShiftRules({
    ...entry,
    isApprovalOffered: approval.isAvailable,
    hasEditTimesheetAuthorization: data.hasEditTimesheetAuthorization,
    isReviewed: stored.isReviewed || Boolean(data.period?.isDayReviewed(data.day)),
    canEditShifts: Boolean(params.canEditShifts),
    isLatestOpen,
    exceedsThreshold,
  })
  const { needsApproval, isSavedDirectly } = rules

  const employee = employeeStore().current
  // The range begins and ends on the entry's date, so at most that day's kinds are read from it.
  // What remains in breakKinds tells how the asking went.
  const { breakConfigurationsRange, ...breakKinds } = useGetAttendanceBreakConfigurationsRange({
    attendanceEmployeesPolicyId: employee?.get('attendance_employees_policy_id'),
    startAt: date,
    endAt: date,
  })
  const dayBreaks = breakConfigurationsRange.get(date) ?? []
  const { allBreaks, hasPaidBreaksFF } = useClockInBreakConfigurations()
  // Saved without its kind, a paid break would be an unpaid one.
  const lacksKind =
    hasPaidBreaksFF && shift.isNew && !shift.workable && (breakKinds.loading || breakKinds.isLost)
  // Checks the draft against the day's other entries. Errors don't disable the save button; they
  // only put a question before saving.
  const { errors } = useValidateBreakDurationRules(
    data.dayShifts.models,
    employee?.get('attendance_employees_setting_id'),
    { shift },
  )

  // Gets the way of saving anew on each render, so it follows the latest edits. A break type in
  // the parameters goes before the one found from the shift.
  useShiftSubmission({
    data,
    isProjectChanged,
    wayOfSaving: getWayOfSaving(entry, rules, {
      isShiftFieldChanged,
      isProjectChanged,
      isWorkplaceChanged,
    }),
    breakConfiguration: params.breakType ?? getSelectedBreak(shift, allBreaks, dayBreaks),
  })
  const { isDeleting, deletion } = useShiftDeletion(data)
  const isLoading = useFirstLoad(data.isFetching || breakKinds.loading || data.loadingProjectsPermissions)
  // Saving and deleting cover the form without a skeleton, and the delete action is gone
  // meanwhile, so neither can be started during the other.
  const isBusy = isSubmitting || isDeleting
  // Only turns the save button off. The fields stay open, so that the time can be corrected.
  const isInFuture = useIsInFuture(shift)
  // A new entry begins with no time in it: the second tap on the button that opened the form would save that.
  const hasSomethingToSay = shift.isNew
    ? shift.get('clock_in') !== shift.get('clock_out')
    : isShiftFieldChanged || isProjectChanged || isWorkplaceChanged

  const submit = () => setParams({ isSubmitting: true })
  // The order matters: broken break rules are asked about first, and the automatic break only when
  // there are none. Cancelling that second question leaves the screen, while closing the first
  // returns to the form.
  const handlePressSave = () => {
    if (errors.length > 0) setIsRestTimeModalVisible(true)
    else if (shift.checkAutoBreak) AutoBreakAlert({ onSubmit: submit, onCancel: leaveScreen })
    else submit()
  }
  // The modal's visibility is state of this screen and saving doesn't reset it, so it has to be
  // closed here.
  const handleSaveAnyway = () => {
    setIsRestTimeModalVisible(false)
    submit()
  }

  // Decides the button's words only. Where approval is needed, a new workplace alone gives the
  // plain save label; a new clock-in time besides makes it a request. The title looks at
  // isSavedDirectly alone and can therefore differ from the button.
  const savesWithoutAsking =
    isSavedDirectly || ((isProjectChanged || isWorkplaceChanged) && !isShiftFieldChanged)
  return (
    <ScreenProvider
      title={
        isSavedDirectly
          ? t('screens.clock_in.shift_form.header_description')
          : t('screens.clock_in.shift_form.header_description_request')
      }
      subtitle={data.day.toLocaleString({ weekday: 'long', day: 'numeric', month: 'long' })}
      actions={rules.canDelete && !isLoading && !isBusy ? [deletion] : []}
      // A project can be chosen for what is closed otherwise, and then has to be saved, too.
      showCTA={rules.showsSave || (rules.isReadOnly && isProjectChanged)}
      ctaTitle={
        savesWithoutAsking
          ? t('screens.clock_in.shift_form.cta_title')
          : t('screens.clock_in.shift_form.cta_title_request')
      }
      ctaEnabled={!isLoading && !lacksKind && hasSomethingToSay && shift.has('clock_in') && !isInFuture}
      onPressCTA={handlePressSave}
    >
      <Screen loading={isLoading || isBusy} skeleton={isBusy ? undefined : <ShiftFormSkeleton />}>
        <ShiftForm
          shift={shift}
          projectTimeRecord={data.projectTimeRecord}
          isBookingLost={data.isBookingLost}
          projectQuestions={data.projectQuestions}
          isReadOnly={rules.isReadOnly}
          canEditProjects={canEditProjects}
          currentDateAttendanceBreaks={dayBreaks}
          breakKinds={lossOf(breakKinds)}
          isLatestOpen={isLatestOpen}
          exceedsThreshold={exceedsThreshold}
          setIsProjectChanged={setIsProjectChanged}
          // A request can't carry one, and before it is approved there is no entry that could.
          hasWorkplace={!needsApproval || !shift.isNew}
          hideProjects={needsApproval && params.editRequestType === REQUEST_TYPE.createShift}
          startDay={startDay}
          // A request can't say for which day something counts: only what is there keeps that, such as a night's work.
          showStartsNextDayCheckbox={
            startDay.isNightWork || (data.showStartsNextDayCheckbox && !needsApproval)
          }
        />
        {/* Without their answers, the way to save may be missing. */}
        <MissingParts
          questions={data.hasEditTimesheetAuthorization ? [data.settings, approval] : [data.settings]}
        />
      </Screen>
      <RestTimeModal
        errors={errors}
        visible={isRestTimeModalVisible}
        onClose={() => setIsRestTimeModalVisible(false)}
        reviewAndFixShift={() => setIsRestTimeModalVisible(false)}
        onConfirm={handleSaveAnyway}
      />
    </ScreenProvider>
  )
})

export default ShiftView
