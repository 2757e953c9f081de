/*
 * Turns the route parameters into one level of a folder tree and gives it to the selector. Moving
 * between levels only rewrites parentFolderId, so the current folder stays known on the way. A
 * submitted choice goes back to the edit screen as its folderId.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams, useSetParams } from '@/core/navigation'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useDocuments } from '../records/DocumentsProvider'
import { getOfferedFolders } from '../records/offeredFolders'
import { getFoldersBySpace, spaceTitle } from '../records/spaces'
import { FolderSelector } from './FolderSelector'

/** Walks through the folders of a space, a level at a time, until one is chosen or none. */
export default observer(function FileTypePicker() {
  const { t } = useTranslation()
  const { folderId, parentFolderId, space } = useScreenParams(ROUTES.documentEditFileType)
  const setParams = useSetParams(ROUTES.documentEditFileType)
  const handBack = useHandBack()
  const documents = useDocuments()
  const folders = getFoldersBySpace(space, documents)

  const currentFolder = folders.get(folderId)
  const levelFolder = folders.get(parentFolderId)
  // An id that finds no folder ends at the top as well, where the root folders are listed.
  const levelFolders = getOfferedFolders(space, documents).filter(folder =>
    levelFolder ? folder.parentFolderId === levelFolder.id : folder.isRootFolder,
  )
  const items = levelFolders
    .filter(({ showOnly }) => !showOnly)
    .map(({ id = 0, title }) => ({
      label: title,
      value: id,
      hasSubfolders: !!folders.find(({ parentFolderId: parentId }) => parentId === id),
    }))
    .sort((one, other) => one.label.toLowerCase().localeCompare(other.label.toLowerCase()))

  // One level below the top, the parent has no parent of its own, so the way back bears the title
  // of the space. On submit, 0 turns into null: the form tells "no folder" (null) from "nothing
  // chosen yet" (absent).
  return (
    <ScreenProvider title={t('screens.documents.edit.select_folder')}>
      <FolderSelector
        key={levelFolder?.id ?? 0} // nothing is selected on a new level
        items={items}
        initialSelectedFolder={currentFolder}
        parentFolder={levelFolder}
        grandParentFolderTitle={
          levelFolder
            ? (folders.get(levelFolder.parentFolderId)?.title ?? spaceTitle(space))
            : t('screens.documents.edit.back')
        }
        spaceTitle={spaceTitle(space)}
        goToLevel={id =>
          setParams({
            folderId: currentFolder?.id ?? null,
            parentFolderId: folders.get(id)?.id ?? null,
            space,
          })
        }
        onSubmit={value => handBack(ROUTES.documentEdit, { folderId: value || null, space })}
      />
    </ScreenProvider>
  )
})
