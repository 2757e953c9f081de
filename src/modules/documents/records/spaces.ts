/*
 * Turns the name of a space into its title, or into the matching folders or documents of a record
 * that the caller hands in. The lookups share one pattern: the two company spaces are tested by
 * name, and whatever remains falls to the personal shelf.
 */
import { t } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import type { DocumentSpace } from '@/data/stores/documents'

import type { DocumentsRecord } from './DocumentsProvider'

/** The shelves that documents stand on. */
export const SPACES = {
  EMPLOYEE_MY_DOCUMENTS: 'employee_my_documents',
  COMPANY_PUBLIC: 'company_public',
  COMPANY_INTERNAL: 'company_internal',
} as const satisfies Record<string, DocumentSpace>

/**
 * Undefined or an unlisted value gets the personal title, and unlike the two lookups below this
 * one reports nothing.
 */
export function spaceTitle(space: DocumentSpace | undefined): string {
  if (space === SPACES.COMPANY_PUBLIC) return t('screens.documents.public_company_documents')
  if (space === SPACES.COMPANY_INTERNAL) return t('screens.documents.internal_company_documents')
  return t('screens.documents.my_documents')
}

type Folders = Pick<DocumentsRecord, 'personalFolders' | 'companyInternalFolders' | 'companyPublicFolders'>
type Documents = Pick<
  DocumentsRecord,
  'personalDocuments' | 'companyInternalDocuments' | 'companyPublicDocuments'
>

export function getFoldersBySpace(space: DocumentSpace | undefined, record: Folders) {
  if (space === SPACES.COMPANY_PUBLIC) return record.companyPublicFolders
  if (space === SPACES.COMPANY_INTERNAL) return record.companyInternalFolders
  // The company spaces are ruled out by now, so only undefined or an unlisted value is logged. The
  // report does not stop the call: the caller still gets a collection.
  if (space !== SPACES.EMPLOYEE_MY_DOCUMENTS) reportUnknown('getFoldersBySpace', space)
  return record.personalFolders
}

export function getDocumentsBySpace(space: DocumentSpace | undefined, record: Documents) {
  if (space === SPACES.COMPANY_PUBLIC) return record.companyPublicDocuments
  if (space === SPACES.COMPANY_INTERNAL) return record.companyInternalDocuments
  if (space !== SPACES.EMPLOYEE_MY_DOCUMENTS) reportUnknown('getDocumentsBySpace', space)
  return record.personalDocuments
}

/**
 * Being a const, it has no value until this line has run; the functions above may name it because
 * they read it only when called.
 */
const reportUnknown = (asker: string, space: string | undefined) =>
  ErrorLogger.trackError(
    new Error(`Invalid scenario ("${asker}") when determining documents space with value "${space}"`),
    { type: 'Documents' },
  )
