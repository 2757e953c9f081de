import { observer } from 'mobx-react-lite'

import type { DocumentModel } from '@/data/stores/documents'
import { CustomFieldsForm, useCustomFields } from '@/modules/custom_fields'
import { Fields } from '@/orlim/atoms/Fields'

import { FilenameInput } from './FilenameInput'
import { FileTypeLink } from './FileTypeLink'

interface EditDocumentFormProps {
  document: DocumentModel
  readonly: boolean
}

export const EditDocumentForm = observer(function EditDocumentForm({
  document,
  readonly,
}: EditDocumentFormProps) {
  const { customFieldFields, customFieldValues } = useCustomFields()
  return (
    <Fields>
      <FilenameInput document={document} readonly={readonly} />
      <FileTypeLink document={document} readonly={readonly} />
      <CustomFieldsForm
        readonly={readonly}
        customFields={{ fields: customFieldFields, values: customFieldValues }}
      />
    </Fields>
  )
})
