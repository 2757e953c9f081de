/*
 * Shows one request to change the timesheet and, while it is pending, lets it be altered or
 * withdrawn. The form fields write to a draft model copied from the store or from the route, and
 * saving sends that draft and leaves the screen if it worked. The booking of a project takes
 * another path: it lives outside the draft, has its own flag and its own call, and may be saved
 * without any request. What is already committed, not the draft, gives the day for the title and
 * for the break kinds.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useFirstLoad, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { useHasClockInLocationEnabled, useHasGeolocationEnabled } from '@/data/availability'
import { lossOf } from '@/data/graphql'
import { useFollowing } from '@/data/rest'
import { hasFeature } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { Fields } from '@/orlim/atoms/Fields'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { BreakType } from '../components/fields/BreakType'
import { EditRequestTimeForm } from '../components/fields/EditRequestTimeForm'
import { Observations } from '../components/fields/Observations'
import { Project } from '../components/fields/Project'
import { WorkLocationField } from '../components/fields/WorkLocationField'
import { useGetAttendanceBreakConfigurationsRange } from '../records/breakConfigurations'
import {
  EditRequestModel,
  editRequestStore,
  REQUEST_TYPE,
  useEditRequestMutations,
} from '../records/editRequests'
import { useSaveProjectTimeRecord, useShiftProjects } from '../records/projects'
import { useStartDay } from '../records/startDay'
import { useClockIn } from '../records/timesheet'
import { describeEntry } from './describeEntry'
import { useReferenceDate } from './useReferenceDate'

/** A request to change the timesheet: as long as nobody has decided, it can be changed or taken back. */
const EditRequestEdit = observer(function EditRequestEdit() {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const params = useScreenParams(ROUTES.clockInEditRequestEdit)
  // A draft: the row that it was opened from shows the request itself. Just after a save, the store knows it better.
  const [request] = useState(
    () => new EditRequestModel((editRequestStore().get(params.editRequest.id) ?? params.editRequest).toJS()),
  )
  useFollowing(request, editRequestStore().get(request.id)) // an earlier save may still be on its way
  const { isBusy, run } = useSingleRun()
  const isShiftFieldChanged = request.hasChanges()
  // The project is no field of the draft, so hasChanges can't tell of it; the Project field
  // reports a change through this setter.
  const [isProjectChanged, setIsProjectChanged] = useState(false)

  const { isPending } = request
  const isDeletion = request.requestType === REQUEST_TYPE.deleteShift
  // The platform can't make another kind of it: with new times it would still delete the entry.
  const isReadOnly = !isPending || isDeletion
  const isWorkable = Boolean(request.workable)
  // The committed day and not the draft's: choosing another start day moves the draft, while the
  // break kinds stay those of the day last committed.
  const date = request.committedAttributes.date ?? ''
  const { referenceDate, ...dayQuestion } = useReferenceDate(request, params)
  // A shift may begin after midnight and still count for the day before: with a start at 01:00 on
  // 2026-04-15 and the reference date 2026-04-14, the entry keeps both dates, and the subtitle is
  // taken from the reference day.
  const entry = describeEntry(request.committedAttributes, referenceDate)
  // The chosen day goes into the draft only, in the form that the platform takes, and is sent with
  // the next save.
  const startDay = useStartDay(entry, day => request.set({ date: dateToBackendString(day) }))
  // Asks for a single day, the same one by which the BreakType field looks up its kinds below.
  const { breakConfigurationsRange, ...breakKinds } = useGetAttendanceBreakConfigurationsRange({
    attendanceEmployeesPolicyId: employeeStore().current?.get('attendance_employees_policy_id'),
    startAt: date,
    endAt: date,
  })

  const { projectOptions } = useClockIn()
  const shiftId = request.get('attendanceShiftId')
  const projects = useShiftProjects({
    periodMonth: params.periodMonth,
    periodYear: params.periodYear,
    projectOptions,
    shiftId,
  })
  const { projectTimeRecord, canEditProjects } = projects
  const { saveProjectTimeRecord } = useSaveProjectTimeRecord(
    params.selectedProjectValue,
    params.selectedSubprojectValue,
    projectTimeRecord,
  )
  const isNewShift = request.requestType === REQUEST_TYPE.createShift
  // handleSave books a project by the id of the shift, so the field is left out for a shift that
  // is still only asked for, and for breaks.
  const showsProject = isWorkable && !isNewShift

  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()
  const { saveEditRequest, deleteEditRequest } = useEditRequestMutations()

  // True when one press of the button would do two things, save the booking and send the request.
  // The effect hangs on this boolean, so the toast comes when both kinds of change first meet and
  // not with each further edit.
  const savesProjectApart = isPending && isProjectChanged && isShiftFieldChanged
  useEffect(() => {
    if (savesProjectApart) showToast(t('screens.clock_in.edit_request.projects_assignment'), 'neutral')
  }, [savesProjectApart, showToast, t])

  const handleSave = () =>
    run(async () => {
      // The booking needs an existing shift and the right to change projects, and goes out before
      // the request.
      if (isProjectChanged && canEditProjects && shiftId) {
        saveProjectTimeRecord(shiftId)
        // With only the project changed there is nothing to ask for, so no unaltered request is
        // sent.
        if (!isShiftFieldChanged) return leaveScreen()
      }
      // If the save gives nothing truthy, the screen stays open with the draft still in state, and
      // it can be tried again.
      if (await saveEditRequest(request)) leaveScreen()
    })

  // Shares run with handleSave, so one isBusy covers both: while either is under way, the button
  // is disabled and the delete action is gone.
  const handleDelete = () =>
    run(async () => {
      if (await deleteEditRequest(request)) leaveScreen()
    })

  const type = t(isWorkable ? 'screens.clock_in.edit_request.shift' : 'screens.clock_in.edit_request.break')
  const isLoading = useFirstLoad(breakKinds.loading || projects.isLoadingProjects || dayQuestion.loading)
  // The order matters: a decided request can only be looked at, so a deletion that was decided is
  // titled as a view and not as a deletion.
  const getTitle = () => {
    if (!isPending) return t('screens.clock_in.edit_request.view_request')
    if (isDeletion) return t('screens.clock_in.edit_request.delete_request')
    return t('screens.clock_in.edit_request.modify_request_type', { type })
  }
  // Chooses the words of the button: a project alone is saved directly, while a changed field
  // turns the save into a request.
  const savesOnlyProject = isPending && isProjectChanged && !isShiftFieldChanged
  const deletion = {
    value: 'delete-shift',
    label: isDeletion
      ? t('screens.clock_in.edit_request.delete_request') // the shift stays then
      : t('screens.clock_in.shift_form.form_content.delete_shift_button'),
    icon: 'delete',
    onPress: handleDelete,
  } as const

  // The Project field goes by canEditProjects and not by isReadOnly, so it may stay open where the
  // request's own fields are locked. startsNextDay compares the draft's date with the reference
  // date, so it follows the chosen day at once: 2026-04-15 against 2026-04-14 gives true.
  return (
    <ScreenProvider
      title={getTitle()}
      subtitle={entry.referenceDate.toLocaleString({ weekday: 'long', day: 'numeric', month: 'long' })}
      actions={isPending && !isBusy ? [deletion] : []}
      ctaTitle={
        savesOnlyProject
          ? t('screens.clock_in.edit_request.cta_title')
          : t('screens.clock_in.edit_request.cta_title_request')
      }
      ctaEnabled={!isBusy && (isShiftFieldChanged || isProjectChanged)}
      onPressCTA={handleSave}
    >
      <Screen loading={isBusy || isLoading}>
        <Fields>
          <EditRequestTimeForm
            request={request}
            startDay={startDay}
            startsNextDay={request.get('date') !== entry.get('reference_date')}
            isReadOnly={isReadOnly}
          />
          <Observations shift={request} isReadOnly={isReadOnly} />
          {(hasWorkLocation || hasGeolocation) && isWorkable && (
            <WorkLocationField shift={request} hasWorkLocation={hasWorkLocation} isReadOnly={isReadOnly} />
          )}
          {hasFeature('time_tracking_paid_breaks') && !isWorkable && (
            <BreakType
              shift={request}
              currentDateAttendanceBreaks={breakConfigurationsRange.get(date) ?? []}
              breakKinds={lossOf(breakKinds)}
              isReadOnly={isReadOnly}
            />
          )}
          {showsProject && (
            <Project
              isEditRequest
              isBookingLost={projects.isBookingLost}
              questions={projects.projectQuestions}
              projectTimeRecord={projectTimeRecord}
              projectOptions={projectOptions}
              isReadOnly={!canEditProjects}
              setIsProjectChanged={setIsProjectChanged}
            />
          )}
        </Fields>
        {/* Without it, a beginning before midnight would land on the wrong day. */}
        <MissingParts questions={[dayQuestion]} />
      </Screen>
    </ScreenProvider>
  )
})

export default EditRequestEdit
