export { DataCollectionCategory, FORM_CATEGORIES, type FormCategory } from './categories'
export {
  EmployeeDataCollectionProvider,
  useEmployeeDataCollectionProvider,
} from './EmployeeDataCollectionProvider'
export { useFixContract } from './fixContract'
export { type ConfiguredCategory, type PersonalCategory, readConfiguration } from './readConfiguration'
