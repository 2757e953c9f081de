/*
 * Puts uploads, folders and documents into one long list, in that order, and picks the row for
 * each. Folders and documents are sorted here, so callers may pass them in any order, while
 * uploads keep the order they came in.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { DocumentCollection, DocumentModel, FolderModel } from '@/data/stores/documents'
import { ListRow } from '@/orlim/molecules/ListRow'
import { LongList } from '@/orlim/organisms/LongList'

import { DocumentRow } from './DocumentRow'
import { FolderRow } from './FolderRow'
import { sortDocuments, sortFolders } from './order'
import { rowIcon } from './rowIcon'

export interface DocumentsAndFoldersProps {
  /** All of the space: each folder tells how many of them it holds. */
  documents: DocumentCollection
  folders: readonly FolderModel[]
  /** Those to show. */
  filteredDocuments: readonly DocumentModel[]
  /** Names of those that are being uploaded. They stand first: below all folders, nobody would see them. */
  onTheirWay: readonly string[]
}

export const DocumentsAndFolders = observer(function DocumentsAndFolders({
  documents,
  folders,
  filteredDocuments,
  onTheirWay,
}: DocumentsAndFoldersProps) {
  const { t } = useTranslation()
  // Counts over the whole space, because the documents to show may leave out those that lie in
  // folders. Only direct content counts: a document in a subfolder carries the subfolder's id.
  const countIn = (folder: FolderModel) => documents.filter(({ folderId }) => folderId === folder.id).length
  // The prefixes keep ids apart, as folder 5 and document 5 may both be present. Uploads have no
  // id yet and use their position, so two files of the same name still differ.
  return (
    <LongList
      items={[
        ...onTheirWay.map((name, index) => ({ id: `upload ${index}`, name })),
        ...sortFolders(folders).map(folder => ({ id: `folder ${folder.id}`, folder })),
        ...sortDocuments(filteredDocuments).map(document => ({ id: `document ${document.id}`, document })),
      ]}
      renderItem={({ item }) => {
        // The kind of an item shows in which key it has; one with neither is an upload.
        if ('folder' in item)
          return <FolderRow folder={item.folder} documentsCounter={countIn(item.folder)} />
        if ('document' in item) return <DocumentRow document={item.document} />
        return (
          <ListRow
            isBusy
            spinnerStyle={rowIcon}
            title={item.name}
            subtitle={t('screens.expenses.file_status.uploading')}
          />
        )
      }}
    />
  )
})
