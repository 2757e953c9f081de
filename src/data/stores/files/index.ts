export { downloadFileToStorage } from './downloadFileToStorage'
export { sanitizeFilename } from './sanitizeFilename'
export { Attachment, DocumentFile, LocalAttachment, RemoteAttachment, type StoredFile } from './attachments'
export { FileStatus } from './fileStatus'
