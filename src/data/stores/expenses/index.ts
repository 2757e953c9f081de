export { categoryStore } from './categories'
export {
  Expensable,
  ExpensableCollection,
  expensableStore,
  ExpensableTypes,
  storedFilesOf,
  type ExpensableAttributes,
  type ProjectChoice,
  type Tax,
} from './expensables'
export {
  SignableOrganizationPerCountry,
  SignedDocument,
  type SignedDocumentAttributes,
} from './signedDocuments'
