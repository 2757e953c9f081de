export { AccessSummaryModel, getAccess, getAccesses } from './accesses'
export { fetchBootstrap } from './bootstrap'
export { getCurrentAccess, getCurrentAccessId, getCurrentAccessLocale } from './currentAccess'
export {
  getCurrentCompany,
  getCurrentCompanyAttribute,
  getCurrentCompanyCurrency,
  getCurrentCompanyId,
  getCurrentCompanyIndustry,
  getCurrentCompanyLocale,
  getCurrentCompanyName,
  getCurrentCompanyPublicUrl,
  getCurrentCompanySize,
} from './currentCompany'
export {
  getCurrentAttendanceEmployeeSettingsId,
  getCurrentEmployee,
  getCurrentEmployeeContractCountry,
  getCurrentEmployeeId,
  getCurrentEmployeeLegalEntityCountry,
  getCurrentLocationId,
} from './currentEmployee'
export { adminBecome, staffBecome } from './impersonation'
export { getEmployeeTimezone, getLocationById, LocationModel } from './locations'
export { getPayrollPolicyPeriodicityById } from './payrollPolicies'
export { getTeamById } from './teams'
export { useAccessActions } from './useAccessActions'
export { useLocations, useTeams } from './useCompanyLists'
export { useCurrentAccess, useCurrentAccessId, useCurrentAccessLocale } from './useCurrentAccess'
export {
  useCurrentCompany,
  useCurrentCompanyCurrency,
  useCurrentCompanyId,
  useCurrentCompanyLocale,
  useIsCurrentCompanyQuorvelle,
} from './useCurrentCompany'
export {
  CurrentEmployeeModel,
  useCanSeeAttendance,
  useCurrentAttendanceEmployeeSettingsId,
  useCurrentEmployee,
  useCurrentEmployeeContractCountry,
  useCurrentEmployeeId,
  useCurrentEmployeeLegalEntityId,
  useCurrentEmployeeLocationId,
} from './useCurrentEmployee'
export { getWorkAreaById, WorkAreaModel } from './workAreas'
