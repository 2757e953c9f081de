/*
 * Gives a delete button its handler and its busy flag. The request comes first, then the removal
 * from the three collections, then the callback; a failed request ends the run before the last
 * two.
 */
import { useSingleRun } from '@/core/hooks'
import type { DocumentModel } from '@/data/stores/documents'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { useDocuments } from './DocumentsProvider'

/** The document stays in all lists until the platform has put it away; only then `onMoved` runs. */
export function useDocumentMoveToTrashBin(document: DocumentModel, onMoved?: () => void) {
  const tellFailure = useFailureToast()
  const { companyInternalDocuments, companyPublicDocuments, personalDocuments } = useDocuments()
  const { isBusy, run } = useSingleRun()

  const onDeleteDocument = () =>
    run(async () => {
      // Read before the request, so the removal uses the id that the document had when the run
      // began.
      const { id } = document
      tellFailure.takeBack()
      try {
        await document.moveToTrashbin()
      } catch {
        tellFailure()
        return
      }
      // Nobody looks up which shelf holds the document: the id goes to all three.
      for (const documents of [personalDocuments, companyInternalDocuments, companyPublicDocuments]) {
        if (id !== undefined) documents.remove(id)
      }
      onMoved?.()
    })
  return { onDeleteDocument, isMoving: isBusy }
}
