import { createContext, type PropsWithChildren, useContext, useState } from 'react'

import { DocumentCollection, FolderCollection } from '@/data/stores/documents'
import { LegalEntityCollection } from '@/data/stores/people'

import { DocumentsLoader } from './DocumentsLoader'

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

const createContent = () => {
  const documents = createDocuments()
  return { documents, loader: new DocumentsLoader(documents) }
}

/** Stays empty: for who looks at a document elsewhere, where no shelf has been loaded. */
const DocumentsContext = createContext(createContent())

/** The shelves that the screens of one stack look at together, for as long as it lives. */
export function DocumentsProvider({ children }: PropsWithChildren) {
  const [content] = useState(createContent)
  return <DocumentsContext value={content}>{children}</DocumentsContext>
}

export const useDocuments = () => useContext(DocumentsContext).documents
export const useDocumentsLoader = () => useContext(DocumentsContext).loader
