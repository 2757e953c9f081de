/*
 * Shows one document of a list with its icon, day of creation and signature status, and opens its
 * preview when pressed. As an observer it renders again when a value it has read from the document
 * changes. The space comes from the route, since the row can stand in a space or in a folder.
 */
import { useIsFocused } from 'expo-router/react-navigation'
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'

import { monthBesideDay } from '@/core/dates'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { hasFeature } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { ListRow } from '@/orlim/molecules/ListRow'
import { DocumentIcon } from '@/orlim/organisms/filePreview/DocumentIcon'

import { Tag } from '../components/documentStatus/Tag'
import { refreshUpdated } from './refreshUpdated'
import { rowIcon } from './rowIcon'

/** "05 March, 2024" */
function formatDay(seconds: number) {
  // Takes seconds, not milliseconds; the day is padded to two digits, so the 5th reads "05".
  const day = DateTime.fromSeconds(seconds)
  return `${day.toFormat('dd')} ${monthBesideDay(day)}, ${day.year}`
}

export const DocumentRow = observer(function DocumentRow({ document }: { document: DocumentModel }) {
  const navigation = useStackNavigation()
  const { space } = useScreenParams(ROUTES.documentsInSpace, ROUTES.documentsInFolderScreen)
  const isFocused = useIsFocused()
  // Runs on mounting and again whenever focus returns, which is when a change made on a screen
  // above can show; losing focus starts nothing.
  useEffect(() => {
    if (isFocused) void refreshUpdated(document)
  }, [isFocused, document])

  const { folderId, id, signatureStatus } = document
  const filename = document.get('filename') ?? ''
  const createdAt = document.get('ar_created_at')

  const handlePress = () => {
    if (id === undefined) return
    // For a folderId of null the spread adds nothing, so the preview gets no such key at all
    // instead of a null.
    navigation.navigate(ROUTES.documentPreview, {
      documentName: filename,
      documentId: id,
      ...(folderId !== null && { folderId }),
      space,
    })
  }
  return (
    <ListRow
      leading={
        <View style={rowIcon}>
          <DocumentIcon contentType={document.get('content_type')} />
        </View>
      }
      title={filename}
      subtitle={createdAt === undefined ? undefined : formatDay(createdAt)}
      below={hasFeature('esignature') && signatureStatus ? <Tag status={signatureStatus} /> : undefined}
      hasArrow
      onPress={handlePress}
    />
  )
})
