/*
 * Looks an id up among the personal, internal and public folders in that order: the first match
 * wins, and no match gives undefined.
 */
import type { FolderModel } from '@/data/stores/documents'

import { useDocuments } from '../records/DocumentsProvider'

/** Finds a folder on whichever shelf it stands. */
export function useFindFolder(): (id: number | null | undefined) => FolderModel | undefined {
  const { personalFolders, companyInternalFolders, companyPublicFolders } = useDocuments()
  return id => personalFolders.get(id) ?? companyInternalFolders.get(id) ?? companyPublicFolders.get(id)
}
