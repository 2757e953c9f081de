/*
 * Checks the country filter, the sorting of folders and documents, and the refetch of changed
 * documents. The first two run on models built in place; the last runs against a fake platform
 * whose answer is swapped halfway, from a refusal to a document.
 */
import { initializeI18n } from '@/core/i18n'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { DocumentCollection, DocumentModel, FolderModel } from '@/data/stores/documents'

import { updatedDocumentStore } from '../records/updatedDocumentStore'
import { legalEntityFolderFilter } from '../records/offeredFolders'
import { sortDocuments, sortFolders } from './order'
import { refreshUpdated } from './refreshUpdated'

beforeAll(() => initializeI18n())

// A country's own folder stays only for that country, while an ordinary identifier or none stays
// everywhere. For fr both country folders go.
test.each([
  ['es', ['modelo_145_employee_es', 'payslips', undefined]],
  ['mx', ['imss_country_default_mx', 'payslips', undefined]],
  ['fr', ['payslips', undefined]],
])('in %s there are the folders %j', (country, expected) => {
  const folders = ['modelo_145_employee_es', 'imss_country_default_mx', 'payslips', undefined].map(
    identifier => new FolderModel({ identifier }),
  )
  expect(legalEntityFolderFilter({ country }, folders).map(({ identifier }) => identifier)).toEqual(expected)
})

test('folders stand by their titles, documents by their age, and of one second the last comes first', () => {
  const folders = ['cherry', 'Banana', 'apple', 'payslip'].map(name => new FolderModel({ name }))
  expect(sortFolders(folders).map(({ title }) => title)).toEqual(['apple', 'Banana', 'cherry', 'Payslips'])
  // Ids follow the index, so 1 and 3 share the time 20. Ascending order gives 4, 1, 3, 2, and
  // reversing it gives 2, 3, 1, 4.
  const documents = [20, 30, 20, 10].map(
    (ar_created_at, index) => new DocumentModel({ id: index + 1, ar_created_at }),
  )
  expect(sortDocuments(documents).map(({ id }) => id)).toEqual([2, 3, 1, 4])
})

test('a changed document is asked for alone, until it has come', async () => {
  const { answers, requests } = fakePlatform({ 'GET /documents': refuse(500) })
  const collection = new DocumentCollection([{ id: 1 }, { id: 2, signature_status: 'pending' }])
  const [untouched, changed] = collection.toArray() as [DocumentModel, DocumentModel]
  // Id 2 is added twice, yet the store is expected to hold it once.
  for (const id of [2, 2]) updatedDocumentStore().addUpdatedDocument(id)

  // Document 1 was never marked as changed, so this call must send no request.
  await refreshUpdated(untouched)
  await refreshUpdated(changed)
  expect(updatedDocumentStore().updatedDocuments).toEqual([2])
  answers['GET /documents'] = [{ id: 2, signature_status: 'completed' }]
  await refreshUpdated(changed)
  // The success before this took the id out of the store, so this call asks for nothing and the
  // requests stay at two: one refused, one answered.
  await refreshUpdated(changed)
  expect(requests.map(({ query }) => query)).toEqual([{ ids: [2] }, { ids: [2] }])
  expect(updatedDocumentStore().updatedDocuments).toEqual([])
  // The answer holds only document 2, but both must remain, and the instance taken at the start
  // must show the new status.
  expect([collection.length, changed.signatureStatus]).toEqual([2, 'completed'])
})
