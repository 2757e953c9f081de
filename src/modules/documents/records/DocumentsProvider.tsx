import { createContext, type PropsWithChildren, useContext, useState } from 'react'

import { DocumentCollection, FolderCollection } from '@/data/stores/documents'
import { LegalEntityCollection } from '@/data/stores/people'

const createDocuments = () => ({
  personalDocuments: new DocumentCollection(),
  companyInternalDocuments: new DocumentCollection(),
  companyPublicDocuments: new DocumentCollection(),
  personalFolders: new FolderCollection(),
  companyInternalFolders: new FolderCollection(),
  companyPublicFolders: new FolderCollection(),
  legalEntities: new LegalEntityCollection(),
})

export type DocumentsRecord = ReturnType<typeof createDocuments>

/** Stays empty: for who looks at a document elsewhere, where no shelf has been loaded. */
const DocumentsContext = createContext(createDocuments())

/** The shelves that the screens of one stack look at together, for as long as it lives. */
export function DocumentsProvider({ children }: PropsWithChildren) {
  const [documents] = useState(createDocuments)
  return <DocumentsContext value={documents}>{children}</DocumentsContext>
}

export const useDocuments = () => useContext(DocumentsContext)
