import type { DocumentModel, FolderModel } from '@/data/stores/documents'

/** The newest first; of those that came in the same second, the last one. */
export const sortDocuments = (documents: readonly DocumentModel[]) =>
  [...documents].sort((one, other) => createdAt(one) - createdAt(other)).reverse()

const createdAt = (document: DocumentModel) => document.get('ar_created_at') ?? 0

export const sortFolders = (folders: readonly FolderModel[]) =>
  [...folders].sort((one, other) =>
    one.title.toLocaleLowerCase().localeCompare(other.title.toLocaleLowerCase()),
  )
