/*
 * Gives the rest of the app one place to import the people module's records, filters and screens
 * from. Most names pass straight through, while two components are wrapped in lateComponent with a
 * dynamic import each.
 */
import { lateComponent } from '@/core/hooks'

export { EmployeeDetailModel } from './records/employees/EmployeeDetailModel'
export { useEmployee, useShiftEmployee } from './records/employees/useEmployee'
export { useEmployees } from './records/employees/useEmployees'
export type { EmployeeSettingsModel } from './records/settings/EmployeeSettingsModel'
export { useEmployeeSettings } from './records/settings/useEmployeeSettings'
export { useLatestDetailsOf } from './records/settings/useLatestEmployeeDetails'
export { EmployeesFilterProvider, useEmployeesFilter } from './records/filters/EmployeesFilterProvider'
export {
  Categories,
  type EmployeeFilterKey,
  FilterBys,
  getCategoryAndFilter,
} from './records/filters/filterKeys'
export { useEmployeeFilterQueryParams } from './records/filters/useEmployeeFilterQueryParams'
export { useNewFilters } from './records/filters/useNewFilters'
export { EmployeeShow, Personal, Profile, SelectEmployeeBS } from './screens'
/**
 * The import sits inside a function, so lateComponent determines when it starts. A plain re-export
 * would load the navigator along with this index.
 */
export const EmployeesNavigator = lateComponent(() => import('./EmployeesNavigator'))
export const EmployeeSelector = lateComponent(() => import('./components/EmployeeSelector'))
