export { EmployeeDetailModel } from './records/employees/EmployeeDetailModel'
export { EmployeeListItemModel } from './records/employees/EmployeeListItemModel'
export { useEmployee, useShiftEmployee } from './records/employees/useEmployee'
export { useEmployees } from './records/employees/useEmployees'
export type { EmployeeSettingsModel } from './records/settings/EmployeeSettingsModel'
export { useEmployeeActions } from './records/settings/useEmployeeActions'
export { useEmployeeDetails, useEmployeeSettings } from './records/settings/useEmployeeSettings'
export { useLatestDetailsOf } from './records/settings/useLatestEmployeeDetails'
export { describeFailures, saveCustomFields } from './records/questions/saveCustomFields'
export { useEmployeeQuestion } from './records/questions/useEmployeeQuestion'
export type { EmployeeQuestion } from './records/questions/useEmployeeQuestionData'
export { usePersonalRequests } from './personal/usePersonalRequests'
export { EmployeesFilterProvider, useEmployeesFilter } from './records/filters/EmployeesFilterProvider'
export {
  Categories,
  DEFAULT_FILTER,
  type EmployeeFilterKey,
  FilterBys,
  getCategoryAndFilter,
} from './records/filters/filterKeys'
export { useEmployeeFilterQueryParams } from './records/filters/useEmployeeFilterQueryParams'
export { useNewFilters } from './records/filters/useNewFilters'
export { EmployeeShow, Personal, Profile, SelectEmployeeBS } from './screens'
