/*
 * Lists the receipts of the expense, with a button for adding more and the error of the `files`
 * field below them. The rows are worked out from the working copy by listFiles, and a press on one
 * opens the preview screen with that file. The ref that comes in is handed on to AddDocument, so
 * its holder can call open() from elsewhere. That button is there only while the field can be
 * edited; otherwise nothing fills the ref.
 */
import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { FileStatus, type LocalAttachment, type RemoteAttachment } from '@/data/stores/files'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { AddDocument } from '../../components/attachments/AddDocument'
import { FileRow } from '../../components/attachments/FileRow'
import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { explainDocuments, listFiles } from '../receipts/signing'
import { Section } from './Section'

/** The receipts: those that the platform has, and those that go up with the next save. */
export const Documents = observer(function Documents({ ref }: { ref?: Ref<{ open: () => void }> }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { workingCopy, signer, onAddAttachments } = useExpenseForm()
  const { isEditable, errorText } = useField('files')
  // These two serve the explaining text alone: together with whether there is a signer they pick
  // which one an editor reads. The rows are worked out separately, from the whole copy.
  const { signedDocument, filesToShow } = workingCopy
  const rows = listFiles(workingCopy)
  // Somebody who can't edit gets no empty section, while an editor does, since the add button
  // lives in it.
  if (!isEditable && rows.length === 0) return null

  // The route carries the key of the working copy, not the copy itself. A file can be erased from
  // the preview only if the field is editable and the file is not being signed at that moment; a
  // row that has no file yet gets no press handler and never comes here.
  const openPreview = (file: LocalAttachment | RemoteAttachment, isErasable: boolean) =>
    navigation.navigate(ROUTES.expensablePreviewscreen, { file, isErasable, copy: workingCopy.key })
  return (
    <Section
      title={t('screens.expenses.new_expense_form.document.title')}
      text={
        isEditable ? t(explainDocuments(signer !== null, signedDocument, filesToShow.length > 0)) : undefined
      }
    >
      <Field names={['files']}>
        <View style={styles.documents}>
          <ListCard
            items={rows}
            renderItem={({ item: { file, status } }) => (
              <FileRow
                file={file}
                status={status}
                onPress={file && (() => openPreview(file, isEditable && status !== FileStatus.SIGNING))}
              />
            )}
          />
          {isEditable && (
            <AddDocument
              ref={ref}
              onPress={() => log(logEvents.expenses.expenseDetailClickOnAddAttachment)}
              onAddAttachments={onAddAttachments}
            />
          )}
          {!!errorText && (
            <TextComponent accessibilityRole="alert" color="red1000">
              {errorText}
            </TextComponent>
          )}
        </View>
      </Field>
    </Section>
  )
})

const styles = StyleSheet.create({ documents: { gap: dimensions.s12 } })
