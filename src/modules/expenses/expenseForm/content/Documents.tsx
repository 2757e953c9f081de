import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { AddDocument } from '../../components/attachments/AddDocument'
import { FileRow } from '../../components/attachments/FileRow'
import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { Section } from './Section'

/** The receipts: those that the platform has, and those that go up with the next save. */
export const Documents = observer(function Documents({ ref }: { ref?: Ref<{ open: () => void }> }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { workingCopy, expensable } = useExpenseForm()
  const { isEditable, errorText } = useField('files')
  const signed = expensable.signedDocument
  const signedFile = signed?.file.resource ? [{ file: signed.file, status: signed.status }] : []
  const files = [...signedFile, ...workingCopy.filesToShow.map(file => ({ file }))]
  if (!isEditable && files.length === 0) return null
  return (
    <Section
      title={t('screens.expenses.new_expense_form.document.title')}
      text={isEditable ? t('screens.expenses.new_expense_form.document.text_keep') : undefined}
    >
      <Field names={['files']}>
        <View style={styles.documents}>
          <ListCard
            items={files}
            renderItem={({ item }) => (
              <FileRow
                {...item}
                onPress={() =>
                  navigation.navigate(ROUTES.expensablePreviewscreen, {
                    file: item.file,
                    isErasable: isEditable,
                  })
                }
              />
            )}
          />
          {isEditable && (
            <AddDocument
              ref={ref}
              onPress={() => void log(logEvents.expenses.expenseDetailClickOnAddAttachment)}
              onAddAttachments={files => workingCopy.addFiles(files)}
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
