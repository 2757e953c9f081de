/*
 * Edits a paper in two stages: the document is obtained first, then the form is mounted around a
 * working copy of it. That copy's folder decides which custom fields the provider is asked for,
 * and the provider shares their values with the form and with the submit button. Pressing the
 * button hands those values to the submit hook, which saves the document before them.
 */
import { observer } from 'mobx-react-lite'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import {
  canBeFilledIn,
  CustomFieldsProvider,
  ModelRefs,
  UsageGroups,
  useCustomFields,
} from '@/modules/custom_fields'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useEditableDocument } from '../records/useEditableDocument'
import { EditDocumentForm } from './EditDocumentForm'
import { useEditedDocument, useOriginal } from './useData'
import { useSubmitDocument } from './useSubmitDocument'

interface EditedDocument {
  document: DocumentModel
  original?: DocumentModel
}

/** The form in its frame. */
const DocumentScreen = observer(function DocumentScreen({ document, original }: EditedDocument) {
  const { t } = useTranslation()
  // With no values at all, every() below is true, so a folder that asks for nothing leaves the
  // button enabled once loading has ended.
  const { customFieldValues, fetch } = useCustomFields()
  const fields = useAsyncData(() => fetch(), [fetch])
  const canEditDocument = useEditableDocument(document)
  const { isBusy, submit } = useSubmitDocument(document, original)

  // A field that could not be loaded, or that people can't fill in here, must not keep them from filing the paper.
  const isFormCompleted =
    fields.hasFailed ||
    customFieldValues.every(
      record => record.canBeKept && (!record.get('mandatory') || record.isFilled || !canBeFilledIn(record)),
    )
  return (
    <ScreenProvider
      title={t('screens.documents.edit.title')}
      ctaTitle={t('screens.documents.edit.cta_title')}
      showCTA={canEditDocument}
      ctaEnabled={isFormCompleted && !fields.loading}
      onPressCTA={() => void submit(customFieldValues)}
    >
      <Screen loading={isBusy}>
        <EditDocumentForm document={document} readonly={!canEditDocument} fields={fields} />
      </Screen>
    </ScreenProvider>
  )
})

const usageGroups = [UsageGroups.documents, UsageGroups.expenses]

/**
 * The interface and this component share a name without clashing: one is a type, the other a
 * value.
 */
const EditedDocument = observer(function EditedDocument({ original }: Pick<EditedDocument, 'original'>) {
  const document = useEditedDocument(original)
  // A newly chosen folder changes document.folderId, and this observer then passes the new id on.
  // Null becomes undefined here because String(null) would yield the text "null".
  return (
    <CustomFieldsProvider
      resourcesModelRef={ModelRefs.documentsFolder}
      resourcesInstanceId={document.folderId === null ? undefined : String(document.folderId)}
      valuesModelRef={ModelRefs.document}
      valuesInstanceId={original?.id}
      usageGroups={usageGroups}
      employee={document.employee}
      shouldFetchValues={!!original}
    >
      <DocumentScreen document={document} original={original} />
    </CustomFieldsProvider>
  )
})

/** Where a paper gets its name, its folder, and the details that the company asks for there. */
export default function EditDocument() {
  const { t } = useTranslation()
  const { original, hasFailed, isFetching, retry } = useOriginal()
  // The working copy is made once, in the first render of EditedDocument. Mounted during the
  // fetch, it would find no original and try to build a new document from a picked file.
  if (!isFetching && !hasFailed) return <EditedDocument original={original} />
  return (
    <ScreenProvider title={t('screens.documents.edit.title')}>
      <Screen loading={isFetching}>
        <LoadFailure onRetry={retry} />
      </Screen>
    </ScreenProvider>
  )
}
