export { setupAmplitudeRuntime } from './analytics'
export { addSessionInfoToSentryScope, initializeSentry, setupSentryInitialScope } from './crashReports'
export { setupDatadogUser } from './monitoring'
