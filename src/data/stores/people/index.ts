// Records of other kinds reach these two by the registry, where they introduce themselves as soon as they are loaded.
import './employees'
import './memberships'

export { AccessModel, accessStore } from './accesses'
export {
  CompanyModel,
  companyStore,
  LegalEntityCollection,
  LegalEntityModel,
  legalEntityStore,
} from './companies'
export { EmployeeModel, employeeStore } from './employees'
export { MembershipModel, membershipStore } from './memberships'
export { usePeriodSections } from './usePeriodSections'
