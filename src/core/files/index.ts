export { getExtensionByMimetype, getMimetypeByName, mimetypeList, withExtension } from './mediaTypes'
export { canPreview, isImage, isPdf } from './previews'
