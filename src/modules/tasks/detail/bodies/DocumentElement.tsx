/*
 * Shows one document as a card with a single row, which opens the taskFile screen. Below the file
 * name stands a tag: the signature status if there is one, otherwise how far the filling in has
 * come. So a document with a signature status doesn't show whether it is filled.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { type DocumentModel, DocumentStatus } from '@/data/stores/documents'
import { SignatureTag } from '@/modules/documents'
import { DotTag } from '@/orlim/atoms/DotTag'
import { ListCard } from '@/orlim/atoms/ListCard'
import { ListRow } from '@/orlim/molecules/ListRow'
import { DocumentIcon } from '@/orlim/organisms/filePreview/DocumentIcon'

/** The document of a task, with how far it has come. */
export const DocumentElement = observer(function DocumentElement({ document }: { document: DocumentModel }) {
  const navigation = useStackNavigation()
  // Read in the observer's own render, where MobX can track them; renderItem is a callback that
  // ListCard may run later.
  const { id, signatureStatus, status } = document
  // The list holds just this document, so renderItem uses it directly and ignores its argument.
  return (
    <ListCard
      items={[document]}
      renderItem={() => (
        <ListRow
          leading={<DocumentIcon contentType={document.get('content_type')} />}
          title={document.sanitizedFilename}
          subtitle={document.formattedDate}
          below={
            signatureStatus ? (
              <SignatureTag status={signatureStatus} />
            ) : (
              <DocumentTagStatus status={status} />
            )
          }
          hasArrow
          onPress={() => navigation.navigate(ROUTES.taskFile, { documentId: Number(id) })}
        />
      )}
    />
  )
})

function DocumentTagStatus({ status }: { status: string | null }) {
  const { t } = useTranslation()
  if (status === DocumentStatus.ToFill) {
    return (
      <DotTag content={t('screens.tasks.details.document_template.status.to_fill')} color="champagne200" />
    )
  }
  if (status === DocumentStatus.Filled) {
    return <DotTag content={t('screens.tasks.details.document_template.status.filled')} color="malibu200" />
  }
  // Other statuses, null among them, get no tag.
  return null
}
