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
