export { categoryStore } from './categories'
export {
  Expensable,
  ExpensableCollection,
  expensableStore,
  ExpensableTypes,
  type ExpensableAttributes,
  type ProjectChoice,
  type Tax,
} from './expensables'
export {
  SignableOrganizationPerCountry,
  SignedDocument,
  type SignedDocumentAttributes,
} from './signedDocuments'
