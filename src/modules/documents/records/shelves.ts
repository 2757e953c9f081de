import type { DocumentModel, FolderModel } from '@/data/stores/documents'

import { useDocuments } from './DocumentsProvider'

type Id = number | null | undefined

/** Finds a document on whichever shelf it lies. */
export function useFindDocument(): (id: Id) => DocumentModel | undefined {
  const { personalDocuments, companyInternalDocuments, companyPublicDocuments } = useDocuments()
  return id => personalDocuments.get(id) ?? companyInternalDocuments.get(id) ?? companyPublicDocuments.get(id)
}

/** Finds a folder on whichever shelf it stands. */
export function useFindFolder(): (id: Id) => FolderModel | undefined {
  const { personalFolders, companyInternalFolders, companyPublicFolders } = useDocuments()
  return id => personalFolders.get(id) ?? companyInternalFolders.get(id) ?? companyPublicFolders.get(id)
}
