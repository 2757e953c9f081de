export { navigationRef } from './navigationRef'
export { PreviewFileType } from './previewFileType'
export { ROUTES } from './routes'
