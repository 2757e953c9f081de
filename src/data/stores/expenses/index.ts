export { CategoryModel, categoryStore } from './categories'
export {
  Expensable,
  ExpensableCollection,
  expensableStore,
  ExpensableTypes,
  Status,
  type ExpensableAttributes,
} from './expensables'
export { SignableOrganizationPerCountry, SignedDocument } from './signedDocuments'
