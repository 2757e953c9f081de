/*
 * Shows one attachment as a row with its name and, where allowed, a cross that deletes it through
 * useDocumentDelete. The naming rule is exported, as DocumentForm uses it to find free photo names
 * and uploadAttachments to label running uploads.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import { Touchable } from '@/orlim/atoms/Touchable'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ListRow } from '@/orlim/molecules/ListRow'

import { useDocumentDelete } from './useDocumentDelete'

interface DocumentRowProps {
  document: DocumentModel
  readonly: boolean
}

/** A file that is uploaded goes by the platform's name for it, one that is picked by its own. */
export function nameOf(document: DocumentModel) {
  // Holds a file object for a picked document, but may be something else, hence the type check
  // before its name is read. Without a filename the result is an empty string, so callers can
  // always treat it as text.
  const file = document.get('file')
  return document.isNew && typeof file === 'object' ? file.name : (document.get('filename') ?? '')
}

export const DocumentRow = observer(function DocumentRow({ document, readonly }: DocumentRowProps) {
  const { t } = useTranslation()
  // While the removal runs the row is busy and loses its cross, so it can't be asked for twice.
  const { isBusy, handleDelete } = useDocumentDelete(document)
  const name = nameOf(document)
  return (
    <ListRow
      icon="document"
      isBusy={isBusy}
      title={name}
      end={
        readonly || isBusy ? undefined : (
          <Touchable
            hitSlop={12}
            accessibilityLabel={`${t('common.delete')}, ${name}`}
            onPress={handleDelete}
          >
            <TokenIcon name="cross" size="s24" color="grey600" />
          </Touchable>
        )
      }
    />
  )
})
