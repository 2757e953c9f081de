import { hasSucceeded } from '@/data/http'
import { DocumentCollection, type DocumentModel } from '@/data/stores/documents'

import { updatedDocumentStore } from '../records/updatedDocumentStore'

/** Asks for a document again that has changed on another screen. If that fails, the next return tries again. */
export async function refreshUpdated({ collection, id }: DocumentModel) {
  const store = updatedDocumentStore()
  if (id === undefined || !store.updatedDocuments.includes(id)) return
  if (collection instanceof DocumentCollection) {
    const hasCome = await collection
      .fetch({ data: { ids: [id] }, remove: false, awaitForNetwork: true })
      .then(hasSucceeded, () => false)
    if (!hasCome) return
  }
  store.removeUpdatedDocument(id)
}
