/*
 * Takes the space from the route and splits its content for the shelf: root folders and loose
 * documents are shown, while the full collection goes along for the folder counts.
 */
import { observer } from 'mobx-react-lite'

import { ROUTES, useScreenParams } from '@/core/navigation'

import { useDocuments } from '../records/DocumentsProvider'
import { getOfferedFolders } from '../records/offeredFolders'
import { getDocumentsBySpace } from '../records/spaces'
import { Shelf } from './Shelf'

/** What stands on one shelf: its folders, then the documents that lie in none. */
export default observer(function DocumentsInSpace() {
  const { space, spaceTitle } = useScreenParams(ROUTES.documentsInSpace)
  const record = useDocuments()
  const documents = getDocumentsBySpace(space, record)

  // Only a folderId of exactly null counts as loose; a document whose folderId is undefined would
  // not be listed.
  return (
    <Shelf
      title={spaceTitle}
      space={space}
      documents={documents}
      folders={getOfferedFolders(space, record).filter(({ isRootFolder }) => isRootFolder)}
      filteredDocuments={documents.filter(({ folderId }) => folderId === null)}
    />
  )
})
