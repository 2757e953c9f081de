export { DocumentCollection, DocumentModel, documentStore, type DocumentAttributes } from './documents'
export { ALL_TYPES, DocumentStatus, FOLDER_TYPES, type DocumentSpace } from './documentTypes'
export { FolderCollection, FolderModel, folderStore, type FolderAttributes } from './folders'
