import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import { NoteCard } from '@/orlim/molecules/NoteCard'

import { nameInAddress, splitFileName } from './fileNames'

function nameOf(document: DocumentModel) {
  const file = document.get('file')
  return document.get('filename') || (typeof file === 'object' ? nameInAddress(file.uri) : '')
}

interface FilenameInputProps {
  document: DocumentModel
  readonly: boolean
}

/** The name can be changed, the extension stays. */
export const FilenameInput = observer(function FilenameInput({ document, readonly }: FilenameInputProps) {
  const { t } = useTranslation()
  const [firstName] = useState(() => nameOf(document))
  const { fileExtension } = splitFileName(firstName)
  const name = nameOf(document)
  return (
    <NoteCard
      hasOneLine
      isReadOnly={readonly}
      label={t('screens.documents.edit.file_name')}
      placeholder={firstName}
      value={name.slice(0, name.length - fileExtension.length)}
      onChangeText={text => document.set({ filename: text + fileExtension })}
    />
  )
})
