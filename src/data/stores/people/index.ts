// Records of other kinds reach these two by the registry, where they introduce themselves as soon as they are loaded.
import './employees'
import './memberships'

export { AccessCollection, AccessModel, accessStore } from './accesses'
export {
  CompanyModel,
  companyStore,
  LegalEntityCollection,
  LegalEntityModel,
  legalEntityStore,
} from './companies'
export { EmployeePolicy } from './employeePolicy'
export { EmployeeCollection, EmployeeModel, employeeStore, type EmployeeAttributes } from './employees'
export { MembershipModel, membershipStore } from './memberships'
export { usePeriodSections } from './usePeriodSections'
