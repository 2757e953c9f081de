import { observer } from 'mobx-react-lite'

import type { DocumentCollection, DocumentModel, FolderModel } from '@/data/stores/documents'
import { LongList } from '@/orlim/organisms/LongList'

import { DocumentRow } from './DocumentRow'
import { FolderRow } from './FolderRow'
import { sortDocuments, sortFolders } from './order'

export interface DocumentsAndFoldersProps {
  /** All of the space: each folder tells how many of them it holds. */
  documents: DocumentCollection
  folders: readonly FolderModel[]
  /** Those to show. */
  filteredDocuments: readonly DocumentModel[]
}

export const DocumentsAndFolders = observer(function DocumentsAndFolders({
  documents,
  folders,
  filteredDocuments,
}: DocumentsAndFoldersProps) {
  const countIn = (folder: FolderModel) => documents.filter(({ folderId }) => folderId === folder.id).length
  return (
    <LongList
      items={[
        ...sortFolders(folders).map(folder => ({ id: `folder ${folder.id}`, folder, document: undefined })),
        ...sortDocuments(filteredDocuments).map(document => ({ id: `document ${document.id}`, document })),
      ]}
      renderItem={({ item }) =>
        item.document ? (
          <DocumentRow document={item.document} />
        ) : (
          <FolderRow folder={item.folder} documentsCounter={countIn(item.folder)} />
        )
      }
    />
  )
})
