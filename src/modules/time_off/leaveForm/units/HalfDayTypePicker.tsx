/*
 * Lists the halves of a day to choose from and marks the leave's present one. The choice is left
 * to the caller to store.
 */
import { observer } from 'mobx-react-lite'

import { t } from '@/core/i18n'
import { HALF_DAY_TYPES, type LeaveModel, TYPES } from '@/data/stores/timeoff'
import { Picker } from '@/orlim/organisms/Picker'

/**
 * The key is built from the value itself, so a half added to HALF_DAY_TYPES also wants a text
 * under common.half_day_types; defaultValue stands in for a missing one.
 */
export const halfDayLabel = (half: string) => t(`common.half_day_types.${half}`, { defaultValue: '' })

interface HalfDayTypePickerProps {
  leave: LeaveModel
  onValueChange: (half: string | null) => void
}

export const HalfDayTypePicker = observer(function HalfDayTypePicker({
  leave,
  onValueChange,
}: HalfDayTypePickerProps) {
  const items = Object.values(HALF_DAY_TYPES).map(value => ({ label: halfDayLabel(value), value }))
  const { half_day } = leave.getAmount(TYPES.halfDay)
  return <Picker<string> items={items} selectedValues={[half_day]} onValueChange={onValueChange} />
})
