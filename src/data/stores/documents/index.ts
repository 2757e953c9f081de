export { DocumentCollection, DocumentModel, documentStore } from './documents'
export { ALL_TYPES, DocumentStatus, FOLDER_TYPES, type DocumentSpace } from './documentTypes'
export { FolderCollection, FolderModel, folderStore } from './folders'
