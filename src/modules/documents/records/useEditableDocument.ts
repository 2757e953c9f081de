import { can, Verbs } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { employeeStore } from '@/data/stores/people'

import { useDocuments } from './DocumentsProvider'

/** Whether the person may change or delete the document. Follows the records, so its reader is an `observer`. */
export function useEditableDocument(document: DocumentModel): boolean {
  const { companyInternalDocuments, companyPublicDocuments, personalDocuments } = useDocuments()
  const { current } = employeeStore()

  if (can(Verbs.useCompanyDocuments, current)) return true
  if (companyInternalDocuments.get(document.id)) return can(Verbs.editInternalDocuments, current)
  if (companyPublicDocuments.get(document.id)) return can(Verbs.editPublicDocuments, current)
  if (personalDocuments.get(document.id)) {
    return can(Verbs.editDocument, document) && can(Verbs.editDocuments, current)
  }
  return true // it was opened where no shelf is known: the platform has the last word
}
