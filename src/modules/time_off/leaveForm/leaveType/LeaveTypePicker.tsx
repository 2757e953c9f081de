/*
 * Offers the leave types that the signed-in person may ask for, filtered and sorted, and marks the
 * one that the leave has. A choice only goes to the caller: nothing is written to the leave here.
 */
import { observer } from 'mobx-react-lite'

import type { LeaveModel, LeaveTypeModel } from '@/data/stores/timeoff'
import { Picker } from '@/orlim/organisms/Picker'

import { filterVisible, sortLeaveTypes } from './filterVisible'

interface LeaveTypePickerProps {
  leave: LeaveModel
  leaveTypes: readonly LeaveTypeModel[]
  onValueChange: (id: number | null) => void
}

export const LeaveTypePicker = observer(function LeaveTypePicker({
  leave,
  leaveTypes,
  onValueChange,
}: LeaveTypePickerProps) {
  // A type without an id couldn't be handed to onValueChange, so it yields no item.
  const items = sortLeaveTypes(filterVisible(leaveTypes)).flatMap(({ id, name }) =>
    id === undefined ? [] : [{ label: name, value: id }],
  )
  return <Picker items={items} selectedValues={[leave.get('leave_type_id')]} onValueChange={onValueChange} />
})
