import { hasFeature, pureCan, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { FIXED_LEAVE_IDENTIFIERS, type LeaveTypeModel } from '@/data/stores/timeoff'

/** The types that the signed-in person may choose among. */
export function filterVisible(leaveTypes: readonly LeaveTypeModel[]): LeaveTypeModel[] {
  const employee = employeeStore().current
  return leaveTypes.filter(type => {
    if (type.isRestricted && !pureCan(Verbs.manageTimeoff)) return false
    if (!type.get('active') || type.isMedicalLeave) return false
    if (employee?.isContractDaily && type.isHourlyForEmployee(employee)) return false
    return !(hasFeature('payroll') && type.isExcludedInPayroll)
  })
}

const isHoliday = ({ identifier }: LeaveTypeModel) => identifier === FIXED_LEAVE_IDENTIFIERS.holiday

/** Holidays come first, since they are what most people ask for; the others by their names' characters. */
export const sortLeaveTypes = (leaveTypes: readonly LeaveTypeModel[]): LeaveTypeModel[] =>
  [...leaveTypes].sort((one, other) => {
    if (isHoliday(one) !== isHoliday(other)) return isHoliday(one) ? -1 : 1
    if (one.name === other.name) return 0
    return one.name < other.name ? -1 : 1
  })
