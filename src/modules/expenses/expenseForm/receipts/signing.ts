import { SignableOrganizationPerCountry, type SignedDocument } from '@/data/stores/expenses'
import { FileStatus, type LocalAttachment, type RemoteAttachment } from '@/data/stores/files'

import type { WorkingCopy } from '../../records/workingCopy'
import type { useData } from '../data/useData'

type Agency = Pick<
  ReturnType<typeof useData>,
  'taxAgencyHomologationEnabled' | 'taxAgencyOrganization' | 'signedDocumentsTerms'
>

/** The tax agency that takes signed receipts of this company, if the company has come to terms with it. */
export const signingOrganization = ({
  taxAgencyHomologationEnabled,
  taxAgencyOrganization,
  signedDocumentsTerms,
}: Agency) =>
  taxAgencyHomologationEnabled &&
  signedDocumentsTerms.some(edge => edge?.node?.organization === taxAgencyOrganization)
    ? taxAgencyOrganization
    : null

/** Spain's agency takes only what a scanner has seen, others every file. */
export const signableForOrganization = (
  organization: ReturnType<typeof signingOrganization>,
  isScanned: boolean,
) => (isScanned || organization !== SignableOrganizationPerCountry.es ? organization : null)

const IN_THE_MAKING: readonly number[] = [FileStatus.UPLOADING, FileStatus.SIGNING, FileStatus.PROCESSING]

export const isBeingSigned = (document: SignedDocument | undefined) =>
  document !== undefined && IN_THE_MAKING.includes(document.status)

interface Row {
  file?: LocalAttachment | RemoteAttachment
  status?: FileStatus
}

/** The signed document, or the receipts that it is being made of; then all that came later. */
export function listFiles({
  signedDocument,
  filesToShow,
}: Pick<WorkingCopy, 'signedDocument' | 'filesToShow'>): Row[] {
  const isInTheMaking = isBeingSigned(signedDocument)
  const originals = new Set(signedDocument?.get('original_files')?.map(({ id }) => id))
  const rows = filesToShow.map(file => ({
    file,
    status: isInTheMaking && 'id' in file && originals.has(file.id) ? FileStatus.SIGNING : undefined,
  }))
  if (signedDocument?.file.resource)
    return [{ file: signedDocument.file, status: signedDocument.status }, ...rows]
  const hasNothingToShow = isInTheMaking && rows.every(({ status }) => status === undefined)
  return hasNothingToShow ? [{ status: FileStatus.PROCESSING }, ...rows] : rows
}

/** What to do with the paper itself, once the app has its picture. */
export function explainDocuments(
  isSigningEnabled: boolean,
  document: SignedDocument | undefined,
  hasFiles: boolean,
) {
  if (!isSigningEnabled) return 'screens.expenses.new_expense_form.document.text_keep'
  if (isBeingSigned(document)) return 'screens.expenses.new_expense_form.document.text_signing'
  if (document?.status === FileStatus.SIGNED)
    return 'screens.expenses.new_expense_form.document.text_add_more_unsigned'
  return document || !hasFiles
    ? 'screens.expenses.new_expense_form.document.text_throw'
    : 'screens.expenses.new_expense_form.document.text_add_more_and_keep'
}
