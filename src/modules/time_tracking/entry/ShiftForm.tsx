import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import {
  useHasClockInBreaksEnabled,
  useHasClockInLocationEnabled,
  useHasGeolocationEnabled,
} from '@/data/availability'
import { hasFeature } from '@/data/rights'
import { Tabs } from '@/orlim/molecules/Tabs'

import type { DayBreakConfiguration } from '../records/breakConfigurations'
import { useClockIn } from '../records/timesheet'
import { BreakType } from '../components/fields/BreakType'
import { Fields } from '@/orlim/atoms/Fields'
import { Observations } from '../components/fields/Observations'
import { Project } from '../components/fields/Project'
import type { MarkChanged } from '../records/timesheetRecord'
import { WorkLocationField } from '../components/fields/WorkLocationField'
import { type ProjectTimeRecord, useProjectsManagementFeatureAvailability } from '../records/projects'
import { TimeForm, type TimeFormProps } from './TimeForm'

interface ShiftFormProps extends TimeFormProps {
  setIsProjectChanged: MarkChanged
  projectTimeRecord: ProjectTimeRecord | undefined
  canEditProjects: boolean
  hideProjects: boolean
  hasWorkplace: boolean
  currentDateAttendanceBreaks: readonly DayBreakConfiguration[]
}

const ShiftFormSection = observer(function ShiftFormSection({
  canEditProjects,
  projectTimeRecord,
  hideProjects,
  hasWorkplace,
  setIsProjectChanged,
  ...timeProps
}: Omit<ShiftFormProps, 'currentDateAttendanceBreaks'>) {
  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()
  const hasProjects = useProjectsManagementFeatureAvailability()
  const { projectOptions } = useClockIn()
  const { shift, isReadOnly } = timeProps
  const fieldProps = { shift, isReadOnly }
  return (
    <>
      <TimeForm {...timeProps} />
      <Observations {...fieldProps} />
      {(hasWorkLocation || hasGeolocation) && (
        <WorkLocationField {...fieldProps} hasWorkLocation={hasWorkLocation} hasWorkplace={hasWorkplace} />
      )}
      {hasProjects && projectOptions.length > 0 && !hideProjects && (
        <Project
          projectTimeRecord={projectTimeRecord}
          projectOptions={projectOptions}
          isReadOnly={!canEditProjects}
          setIsProjectChanged={setIsProjectChanged}
        />
      )}
    </>
  )
})

interface BreakFormSectionProps extends TimeFormProps, Pick<ShiftFormProps, 'currentDateAttendanceBreaks'> {}

const BreakFormSection = observer(function BreakFormSection({
  currentDateAttendanceBreaks,
  ...timeProps
}: BreakFormSectionProps) {
  const { shift, isReadOnly } = timeProps
  return (
    <>
      <TimeForm {...timeProps} />
      {hasFeature('time_tracking_paid_breaks') && (
        <BreakType
          shift={shift}
          currentDateAttendanceBreaks={currentDateAttendanceBreaks}
          isReadOnly={isReadOnly}
        />
      )}
      <Observations shift={shift} isReadOnly={isReadOnly} />
    </>
  )
})

/** The fields of one timesheet entry. Who adds one says whether it was work or a break. */
export const ShiftForm = observer(function ShiftForm(props: ShiftFormProps) {
  const { t } = useTranslation()
  const hasBreaks = useHasClockInBreaksEnabled()
  const { currentDateAttendanceBreaks, ...shiftProps } = props
  const { shift, isReadOnly, isLatestOpen, exceedsThreshold, showStartsNextDayCheckbox } = props

  // A kind of break that was chosen meanwhile would stay on the work.
  const handlePressTab = (index: number) =>
    shift.set(
      index === 0 ? { workable: true, time_settings_break_configuration_id: null } : { workable: false },
    )

  return (
    <Fields>
      {hasBreaks && shift.isNew && (
        <Tabs
          tabs={[t('screens.clock_in.shift'), t('screens.clock_in.break')]}
          activeTab={shift.workable ? 0 : 1}
          onPressTab={handlePressTab}
        />
      )}
      {shift.workable ? (
        <ShiftFormSection {...shiftProps} />
      ) : (
        <BreakFormSection
          {...{ shift, isReadOnly, isLatestOpen, exceedsThreshold, showStartsNextDayCheckbox }}
          currentDateAttendanceBreaks={currentDateAttendanceBreaks}
        />
      )}
    </Fields>
  )
})
