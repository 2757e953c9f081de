/*
 * Shows one tab for each unit that the leave allows, and below them the form for the unit it is
 * asked in. The leave holds the chosen unit: a tab calls askIn on it, and as an observer this
 * component then renders the matching form. Only whether the half-day picker is open is kept by
 * the caller.
 */
import { observer } from 'mobx-react-lite'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import { TYPES, type LeaveUnit } from '@/data/stores/timeoff'
import { Fields } from '@/orlim/atoms/Fields'
import { Tabs } from '@/orlim/molecules/Tabs'

import { DaysForm } from './DaysForm'
import { HalfDayForm } from './HalfDayForm'
import { HoursForm } from './HoursForm'
import type { UnitFormProps } from './LeaveDates'

interface ButtonTabsFormProps extends UnitFormProps {
  setSelectingHalfDays: (isSelecting: boolean) => void
}

/**
 * Being a Record over LeaveUnit, this doesn't compile until a newly added unit has a title too.
 */
const titles: Record<LeaveUnit, TranslationKey> = {
  [TYPES.hours]: 'screens.timeoff_leave_form.tabs.hours',
  [TYPES.halfDay]: 'screens.timeoff_leave_form.tabs.half_day',
  [TYPES.days]: 'screens.timeoff_leave_form.tabs.days',
}

/** When and how much, in the unit that is chosen above. */
export const ButtonTabsForm = observer(function ButtonTabsForm({
  setSelectingHalfDays,
  ...props
}: ButtonTabsFormProps) {
  const { t } = useTranslation()
  const { leave } = props
  // Tabs deals in positions, so the titles, the active index and the pressed index must all refer
  // to this one array in the same order.
  const { units } = leave
  // Undefined if the leave's unit is not among those allowed: no form is rendered then, and
  // indexOf gives -1 for the active tab.
  const active = units.find(unit => unit === leave.unit)
  return (
    <Fields>
      <Tabs
        tabs={units.map(unit => t(titles[unit]))}
        activeTab={units.indexOf(leave.unit)}
        disabled={props.isReadonly}
        onPressTab={index => leave.askIn(units[index] ?? leave.unit)}
      />
      {active === TYPES.days && <DaysForm {...props} />}
      {active === TYPES.halfDay && <HalfDayForm {...props} setSelectingHalfDays={setSelectingHalfDays} />}
      {active === TYPES.hours && (
        <HoursForm {...props} hideRequestInMinutes={hasFeature('timeoff_hide_requests_in_minutes')} />
      )}
    </Fields>
  )
})
