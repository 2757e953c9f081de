export { DataCollectionCategory, type FormCategory } from './categories'
export {
  EmployeeDataCollectionProvider,
  useEmployeeDataCollectionProvider,
} from './EmployeeDataCollectionProvider'
export { type PersonalCategory, readConfiguration } from './readConfiguration'
