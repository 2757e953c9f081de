/*
 * Lists the papers of an expense group inside its form and, while the group may be edited, offers
 * to add more. The list joins three sources: what the group has stored, what was picked into the
 * draft, and what is being uploaded. A press on a file opens the preview screen. Nothing is
 * deleted from here: the preview hands a deleted file back to the form, the draft notes it, and
 * the list is then worked out anew.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Card } from '@/orlim/atoms/Card'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListRow } from '@/orlim/molecules/ListRow'

import { AddDocument } from '../components/attachments/AddDocument'
import { canDeleteGroup } from '../records/groupRules'
import type { ExpenseGroup } from '../records/groups'
import { groupUploads } from '../records/groupUploads'
import { type GroupDraft, type GroupFile, isPicked } from './GroupDraft'

interface FileRowProps {
  file: GroupFile
  onPress: () => void
}

/**
 * The two kinds of file keep their name in different fields, and a stored one may have none: its
 * row then has an empty title.
 */
const FileRow = ({ file, onPress }: FileRowProps) => (
  <ListRow
    icon="file"
    title={isPicked(file) ? file.name : (file.filename ?? '')}
    hasArrow
    onPress={onPress}
  />
)

interface DocumentsProps {
  group: ExpenseGroup
  draft: GroupDraft
  isEditable: boolean
}

/** The papers of the whole group, as they will be once the form is saved. */
export const Documents = observer(function Documents({ group, draft, isEditable }: DocumentsProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  // Removed files are only hidden until the save. With stored ids 1 and 2 and removedIds [1], the
  // row of 2 is left.
  const stored = group.files.filter(({ id }) => !draft.files.removedIds.includes(id))
  // Plain strings can only come from the uploads. The list tells them apart by typeof and gives
  // them a busy row without a press, as there is no file to open yet.
  const files = [...stored, ...draft.files.added, ...groupUploads().to(group.id, group.files)]
  // Only a reader gets nothing at all. Somebody who may edit still needs the heading, the note and
  // the button to add a first paper.
  if (!isEditable && files.length === 0) return null

  const openPreview = (file: GroupFile) =>
    navigation.navigate(ROUTES.expensableGroupFilePreviewScreen, {
      file,
      groupId: group.id,
      // What is taken away here goes with the save, which only an editable group has.
      canDelete: isEditable && canDeleteGroup(group),
    })
  return (
    <View style={styles.documents}>
      <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
        {t('screens.expenses_group.new.fields.files.title')}
      </TextComponent>
      {files.length === 0 && (
        <Card style={styles.note}>
          <TextComponent color="grey800">
            {t('screens.expenses_group.new.fields.files.description')}
          </TextComponent>
        </Card>
      )}
      <ListCard
        items={files}
        renderItem={({ item }) =>
          typeof item === 'string' ? (
            <ListRow isBusy title={item} subtitle={t('screens.expenses.file_status.uploading')} />
          ) : (
            <FileRow file={item} onPress={() => openPreview(item)} />
          )
        }
      />
      {isEditable && <AddDocument onAddAttachments={files => draft.files.add(files)} />}
    </View>
  )
})

const styles = StyleSheet.create({
  documents: { gap: dimensions.s12 },
  note: { padding: dimensions.s16 },
})
