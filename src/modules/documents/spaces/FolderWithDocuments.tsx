/*
 * Finds the folder named by the route among the folders of all three collections, then hands Shelf
 * its direct subfolders and documents. The title comes from the route, so it stands even when no
 * folder is found.
 */
import { observer } from 'mobx-react-lite'

import { ROUTES, useScreenParams } from '@/core/navigation'

import { useDocuments } from '../records/DocumentsProvider'
import { getDocumentsBySpace } from '../records/spaces'
import { Shelf } from './Shelf'

/** What lies in one folder, further folders among it. */
export default observer(function FolderWithDocuments() {
  const { folderId, folderTitle, space } = useScreenParams(ROUTES.documentsInFolderScreen)
  const record = useDocuments()
  const folders = [
    record.personalFolders,
    record.companyInternalFolders,
    record.companyPublicFolders,
  ].flatMap(collection => collection.toArray())
  const folder = folders.find(({ id }) => id === folderId)
  // An unknown folder leaves both the space and showOnly undefined, and Shelf then takes
  // isReadOnly as false.
  const documents = getDocumentsBySpace(folder?.space, record)

  return (
    <Shelf
      title={folderTitle}
      space={space}
      folderId={folderId}
      isReadOnly={folder?.showOnly}
      documents={documents}
      folders={folders.filter(({ parentFolderId }) => parentFolderId === folderId)}
      filteredDocuments={documents.filter(document => document.folderId === folderId)}
    />
  )
})
