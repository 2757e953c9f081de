export { demoLog, log, logPushNotification } from './log'
export { logEvents } from './logEvents'
export { assignAmplitudeGroup, initializeAmplitude } from './session'
export { useTrackTabScreenView } from './useTrackTabScreenView'
