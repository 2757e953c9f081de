import { observer } from 'mobx-react-lite'

import { hasFeature } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { CustomFieldsForm, useCustomFields } from '@/modules/custom_fields'
import { Fields } from '@/orlim/atoms/Fields'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { Esignatures } from '../components/esignatures/Esignatures'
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
  const { customFieldFields, customFieldValues, isFetching } = useCustomFields()
  return (
    <Fields>
      <FilenameInput document={document} readonly={readonly} />
      <FileTypeLink document={document} readonly={readonly} />
      <CustomFieldsForm
        readonly={readonly}
        customFields={{ fields: customFieldFields, values: customFieldValues }}
      />
      {isFetching && customFieldValues.length === 0 && (
        <>
          <Skeleton shape="rect" height={dimensions.s72} />
          <Skeleton shape="rect" height={dimensions.s44} />
        </>
      )}
      {hasFeature('esignature') && !!document.id && !!document.signatureStatus && (
        <Esignatures document={document} />
      )}
    </Fields>
  )
})
