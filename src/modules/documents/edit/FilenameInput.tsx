import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import { NoteCard } from '@/orlim/molecules/NoteCard'

import { splitFileName } from './fileNames'

interface FilenameInputProps {
  document: DocumentModel
  readonly: boolean
}

/** The name can be changed, the extension stays. An emptied one shows in grey what it will be saved as. */
export const FilenameInput = observer(function FilenameInput({ document, readonly }: FilenameInputProps) {
  const { t } = useTranslation()
  const { filename: keptName } = document.committedAttributes
  const { fileExtension } = splitFileName(keptName ?? '')
  const name = document.get('filename') ?? ''
  return (
    <NoteCard
      hasOneLine
      isReadOnly={readonly}
      label={t('screens.documents.edit.file_name')}
      placeholder={keptName ?? ''}
      value={name.slice(0, name.length - fileExtension.length)}
      onChangeText={text => document.set({ filename: text + fileExtension })}
    />
  )
})
