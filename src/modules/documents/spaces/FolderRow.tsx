/*
 * Draws one folder as a list row with its icon, title and number of documents, and opens that
 * folder when pressed. The folder and its count come from the caller, while the space is read from
 * the screen around it.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import type { FolderModel } from '@/data/stores/documents'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ListRow } from '@/orlim/molecules/ListRow'

import { rowIcon } from './rowIcon'

interface FolderRowProps {
  folder: FolderModel
  documentsCounter: number
}

export const FolderRow = observer(function FolderRow({ folder, documentsCounter }: FolderRowProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { space } = useScreenParams(ROUTES.documentsInSpace, ROUTES.documentsInFolderScreen)
  const { icon, id, title } = folder

  // A folder without an id does nothing when pressed. Otherwise push stacks another folder screen,
  // so going back from a nested folder leads to its parent.
  const handlePress = () => {
    if (id !== undefined)
      navigation.push(ROUTES.documentsInFolderScreen, { folderId: id, folderTitle: title, space })
  }
  return (
    <ListRow
      leading={
        <View style={rowIcon}>
          <TokenIcon name={icon} size="advanced" color="radical1000" />
        </View>
      }
      title={title}
      subtitle={t('screens.documents.count_documents', { count: documentsCounter })}
      hasArrow
      onPress={handlePress}
    />
  )
})
