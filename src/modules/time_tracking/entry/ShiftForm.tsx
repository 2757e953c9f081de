/*
 * Lays out the fields of an entry, which differ for work and for a break. The shift's own workable
 * decides which section is drawn and which tab is active, so there is no second state to keep in
 * step: a tab writes to the shift, and the observers draw the other section. Both sections share
 * the time fields and the observations and edit the same shift. Only the project goes its own way,
 * with its own record and its own right to edit.
 */
import { observer } from 'mobx-react-lite'

import type { Question } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import {
  useHasClockInBreaksEnabled,
  useHasClockInLocationEnabled,
  useHasGeolocationEnabled,
} from '@/data/availability'
import { hasFeature } from '@/data/rights'
import { Fields } from '@/orlim/atoms/Fields'
import { Tabs } from '@/orlim/molecules/Tabs'

import { BreakType } from '../components/fields/BreakType'
import { Observations } from '../components/fields/Observations'
import { Project } from '../components/fields/Project'
import { WorkLocationField } from '../components/fields/WorkLocationField'
import type { DayBreakConfiguration } from '../records/breakConfigurations'
import type { ProjectTimeRecord } from '../records/projects'
import { useClockIn } from '../records/timesheet'
import type { MarkChanged } from '../records/timesheetRecord'
import { TimeForm, type TimeFormProps } from './TimeForm'

interface ShiftFormProps extends TimeFormProps {
  /**
   * A project is no attribute of the shift, so the shift's changes don't show it. The field has to
   * report it, or the caller would see nothing to save.
   */
  setIsProjectChanged: MarkChanged
  projectTimeRecord: ProjectTimeRecord | undefined
  isBookingLost: boolean
  projectQuestions: readonly Question[]
  /**
   * Separate from isReadOnly: the project may be open for editing while the times are closed.
   */
  canEditProjects: boolean
  hideProjects: boolean
  hasWorkplace: boolean
  currentDateAttendanceBreaks: readonly DayBreakConfiguration[]
  /** How asking for those went. */
  breakKinds: Question
}

/**
 * Takes all the props but the two that only a break needs. What isn't named here goes to TimeForm
 * unchanged.
 */
const ShiftFormSection = observer(function ShiftFormSection({
  canEditProjects,
  projectTimeRecord,
  isBookingLost,
  projectQuestions,
  hideProjects,
  hasWorkplace,
  setIsProjectChanged,
  ...timeProps
}: Omit<ShiftFormProps, 'currentDateAttendanceBreaks' | 'breakKinds'>) {
  // Either of the two is enough for the location field to appear. The field is told about the
  // first, so that it can tell the cases apart.
  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()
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
      {!hideProjects && (
        <Project
          projectTimeRecord={projectTimeRecord}
          isBookingLost={isBookingLost}
          questions={projectQuestions}
          projectOptions={projectOptions}
          isReadOnly={!canEditProjects}
          setIsProjectChanged={setIsProjectChanged}
        />
      )}
    </>
  )
})

interface BreakFormSectionProps
  extends TimeFormProps, Pick<ShiftFormProps, 'currentDateAttendanceBreaks' | 'breakKinds'> {}

/**
 * Without the paid breaks feature, a break has no kind to choose, and only its times and
 * observations are left.
 */
const BreakFormSection = observer(function BreakFormSection({
  currentDateAttendanceBreaks,
  breakKinds,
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
          breakKinds={breakKinds}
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
  // The two break props are split off here, because the rest is spread into the work section,
  // whose type leaves them out.
  const { currentDateAttendanceBreaks, breakKinds, ...shiftProps } = props
  // The break section gets its props by name, so that nothing about projects or workplaces reaches
  // it. Choosing the break tab also sets the location type and workplace to null: an entry with
  // workplace 7 that becomes a break and then work again doesn't get the 7 back from the tab.
  const { shift, isReadOnly, isLatestOpen, exceedsThreshold, startDay, showStartsNextDayCheckbox } = props

  // What was chosen for the one would stay on the other. The fields write it again when they come back.
  const handlePressTab = (index: number) =>
    shift.set(
      index === 0
        ? { workable: true, time_settings_break_configuration_id: null }
        : { workable: false, location_type: null, workplace_id: null },
    )

  // Tabs are for new entries only: one that exists keeps its kind. The section below doesn't
  // depend on the tabs, so an existing break shows its own fields even where breaks are not
  // enabled.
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
          {...{ shift, isReadOnly, isLatestOpen, exceedsThreshold, startDay, showStartsNextDayCheckbox }}
          {...{ currentDateAttendanceBreaks, breakKinds }}
        />
      )}
    </Fields>
  )
})
