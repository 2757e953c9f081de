export { getExtensionByMimetype, getMimetypeByName, mimetypeList, withExtension } from './mediaTypes'
export { canPreview, isImage, isPdf, PREVIEW_CONTENT_TYPES_REGEX } from './previews'
