/*
 * Draws one radio row for a shift, with the avatar, name and job title of the employee looked up
 * by employeeId.
 */
import { useShiftEmployee } from '@/modules/people'
import { RadioButtonIcon } from '@/orlim/atoms/RadioButtonIcon'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'

interface EmployeeOptionProps {
  /** That of the shift. */
  id: number
  employeeId: number | undefined
  isChecked: boolean
  /**
   * Gets the id of the shift, not of the employee.
   */
  onPress: (id: number) => void
}

/** Who holds one of several equal shifts. */
export function EmployeeOption({ id, employeeId, isChecked, onPress }: EmployeeOptionProps) {
  const { employee, loading } = useShiftEmployee(employeeId)
  // A skeleton holds the place while the employee loads; if none is found after that, the row is
  // left out.
  if (!employee) return loading ? <ListSkeleton rows={1} start="avatar" hasSubtitle /> : null
  return (
    <ListRow
      avatar={{ avatarUri: employee.avatar }}
      title={employee.fullName ?? ''}
      subtitle={employee.jobTitle}
      end={<RadioButtonIcon isChecked={isChecked} />}
      accessibilityRole="radio"
      aria-checked={isChecked}
      onPress={() => onPress(id)}
    />
  )
}
