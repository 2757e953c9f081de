/*
 * Shows the kind of a break and leads to the picker for another. What was picked comes back
 * through usePickerAnswers and goes before the kind that the record has, and an effect then writes
 * its id into the record. The record is changed in memory only; nothing is sent from here.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import type { Question } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Form } from '@/orlim/organisms/formKit/Form'

import { type DayBreakConfiguration, useClockInBreakConfigurations } from '../../records/breakConfigurations'
import { getSelectedBreak } from './getSelectedBreak'
import { LostField } from './LostField'
import { usePickerAnswers } from '../../records/pickerAnswers'
import { isEditRequest, type TimesheetRecord } from '../../records/timesheetRecord'

interface BreakTypeProps {
  shift: TimesheetRecord
  currentDateAttendanceBreaks: readonly DayBreakConfiguration[]
  /** How asking for those went. */
  breakKinds: Question
  isReadOnly: boolean
}

/** Which kind of break it is. */
export const BreakType = observer(function BreakType({
  shift,
  currentDateAttendanceBreaks: dayBreaks,
  breakKinds,
  isReadOnly,
}: BreakTypeProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const answers = usePickerAnswers()
  const { allBreaks } = useClockInBreakConfigurations()
  const shown = answers.breakType ?? getSelectedBreak(shift, allBreaks, dayBreaks)
  const id = shown?.timeSettingsBreakConfigurationId

  // An existing break is left untouched until somebody picks a kind, so that just opening it is no
  // change. A new one gets its preselected kind written without a press.
  const isChosen = shift.isNew || answers.breakType !== undefined
  useEffect(() => {
    if (!id || !isChosen) return
    // The two kinds of record name the same attribute differently, so the check also tells
    // TypeScript which name is allowed.
    if (isEditRequest(shift)) shift.set({ timeSettingsBreakConfigurationId: id })
    else shift.set({ time_settings_break_configuration_id: id })
  }, [id, isChosen, shift])

  const label = t('screens.home.clock_in.add_break_manually.break_type')
  // This comes before the check for an empty list: otherwise a failed question without any kinds
  // would hide the field instead of offering another try.
  if (breakKinds.hasFailed && !isReadOnly) return <LostField label={label} question={breakKinds} />
  // A break that has a named kind keeps its row on a day without kinds to choose from, but the row
  // is read-only then.
  if (!shown?.name && dayBreaks.length === 0) return null
  return (
    <Form>
      <Form.Link
        label={label}
        content={shown?.name}
        readonly={isReadOnly || dayBreaks.length === 0}
        onPress={() =>
          navigation.navigate(ROUTES.clockInShiftViewFormBreakTypes, {
            ...answers,
            selectedBreakTypeId: id,
            breakConfigurations: dayBreaks,
          })
        }
      />
    </Form>
  )
})
