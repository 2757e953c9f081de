export { DocumentCollection, DocumentModel, documentStore, type DocumentAttributes } from './documents'
export { ALL_TYPES, DocumentStatus, type DocumentSpace } from './documentTypes'
export { FolderCollection, FolderModel, folderStore, type FolderAttributes } from './folders'
