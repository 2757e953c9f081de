export { setupUpdates } from './setupUpdates'
export { useUpdateLogs } from './useUpdateLogs'
export { getNativeAppVersion, getNativeBuildVersion, getOTAPage, getOTAVersion } from './versions'
