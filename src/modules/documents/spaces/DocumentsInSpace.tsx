import { observer } from 'mobx-react-lite'

import { ROUTES, useScreenParams } from '@/core/navigation'
import { employeeStore } from '@/data/stores/people'

import { useDocuments } from '../records/DocumentsProvider'
import { getDocumentsBySpace, getFoldersBySpace, SPACES } from '../records/spaces'
import { legalEntityFolderFilter } from './legalEntityFolderFilter'
import { Shelf } from './Shelf'

/** What stands on one shelf: its folders, then the documents that lie in none. */
export default observer(function DocumentsInSpace() {
  const { space, spaceTitle } = useScreenParams(ROUTES.documentsInSpace)
  const record = useDocuments()
  const { current } = employeeStore()

  const documents = getDocumentsBySpace(space, record)
  const folders = getFoldersBySpace(space, record).toArray()
  const legalEntity = record.legalEntities.at(0)
  const isPersonal = space !== SPACES.COMPANY_INTERNAL && space !== SPACES.COMPANY_PUBLIC
  const ofCountry =
    isPersonal && current && legalEntity ? legalEntityFolderFilter(legalEntity, folders) : folders

  return (
    <Shelf
      title={spaceTitle}
      space={space}
      documents={documents}
      folders={ofCountry.filter(({ isRootFolder }) => isRootFolder)}
      filteredDocuments={documents.filter(({ folderId }) => folderId === null)}
    />
  )
})
