/*
 * Lists the files of a task in one card and opens a pressed one in the preview modal. While there
 * is no list, a loader or a retry prompt takes its place. FileRow picks the icon by preview type
 * and passes a delete callback along for documents alone, so other files open without one.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { PreviewFileType, ROUTES, useStackNavigation } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'
import { Loader } from '@/orlim/atoms/Loader'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { ListRow } from '@/orlim/molecules/ListRow'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { DocumentIcon } from '@/orlim/organisms/filePreview/DocumentIcon'

import { type TaskFile, useDeleteFile } from '../../records'

interface TaskFilesProps {
  files: readonly TaskFile[] | undefined
  /** Another one is on its way. */
  loading: boolean
  /** Given when they could not be had. */
  onRetry: (() => void) | undefined
}

export function TaskFiles({ files, loading, onRetry }: TaskFilesProps) {
  // An undefined list means still loading or failed, and onRetry tells the two apart. An empty
  // list goes on to the card.
  if (!files) return onRetry ? <LoadFailure isPart onRetry={onRetry} /> : <Loader />
  // A running upload adds an undefined item at the end, which renderItem turns into ProcessingRow:
  // two files and a running upload give three rows.
  return (
    <ListCard
      items={[...files, ...(loading ? [undefined] : [])]}
      renderItem={({ item }) => (item ? <FileRow file={item} /> : <ProcessingRow />)}
    />
  )
}

function ProcessingRow() {
  const { t } = useTranslation()
  return <ListRow isBusy title={t('screens.tasks.types.upload_document.processing')} />
}

/**
 * Kinds without an entry, and files without a type, end up with 'advanced-document' in FileRow.
 */
const glyphs: Partial<Record<PreviewFileType, GlyphName>> = { image: 'image', video: 'video' }

function FileRow({ file }: { file: TaskFile }) {
  const navigation = useStackNavigation()
  const { filename, taskId, previewType: type, contentType, address, isDocument } = file
  // A hook can't be skipped, so a file without a task id calls it with 0.
  const { onDeleteFile } = useDeleteFile(taskId ?? 0)

  const handlePress = () =>
    navigation.navigate(ROUTES.previewModal, {
      uriToDownload: address,
      filename,
      type,
      onDelete: isDocument ? () => onDeleteFile(file) : undefined,
    })
  const start =
    type === PreviewFileType.pdf
      ? {
          leading: (
            <View style={styles.paper}>
              <DocumentIcon contentType={contentType} />
            </View>
          ),
        }
      : { icon: (type && glyphs[type]) ?? 'advanced-document' }
  return <ListRow {...start} title={filename} subtitle={file.UIDate} hasArrow onPress={handlePress} />
}

// It is wider than the other icons, and the names have to stand in one line.
const styles = StyleSheet.create({ paper: { marginHorizontal: -6 } })
