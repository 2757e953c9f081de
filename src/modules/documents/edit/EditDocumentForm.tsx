/*
 * Lays out what can be edited of one document: its name, its folder and the custom fields, with
 * signatures below when there are any to show. Both inputs work on the same document, while the
 * field values come from the surrounding provider.
 */
import { observer } from 'mobx-react-lite'

import { hasFeature } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { CustomFieldsForm, useCustomFields } from '@/modules/custom_fields'
import { Fields } from '@/orlim/atoms/Fields'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { Esignatures } from '../components/esignatures/Esignatures'
import { FilenameInput } from './FilenameInput'
import { FileTypeLink } from './FileTypeLink'

interface EditDocumentFormProps {
  document: DocumentModel
  readonly: boolean
  /** How far what the folder asks for has come. */
  fields: { loading: boolean; hasFailed: boolean; retry: () => void }
}

export const EditDocumentForm = observer(function EditDocumentForm({
  document,
  readonly,
  fields: { loading, hasFailed, retry },
}: EditDocumentFormProps) {
  const { customFieldFields, customFieldValues } = useCustomFields()
  // A failed load replaces the custom fields only, so name and folder stay usable. The skeletons
  // need an empty list as well as loading: values that are already there stay in view without them
  // during another load. Signatures need a document with an id.
  return (
    <Fields>
      <FilenameInput document={document} readonly={readonly} />
      <FileTypeLink document={document} readonly={readonly} />
      {hasFailed ? (
        <LoadFailure isPart onRetry={retry} />
      ) : (
        <CustomFieldsForm
          readonly={readonly}
          customFields={{ fields: customFieldFields, values: customFieldValues }}
        />
      )}
      {loading && customFieldValues.length === 0 && (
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
