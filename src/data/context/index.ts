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
export { fetchQuery } from './fetchQuery'
export { getLocationById, LocationModel } from './locations'
export { getPayrollPolicyPeriodicityById } from './payrollPolicies'
export { getTeamById, TeamModel } from './teams'
export { getWorkAreaById, WorkAreaModel } from './workAreas'
