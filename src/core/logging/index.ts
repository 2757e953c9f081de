export { initializeDatadog, isDatadogEnabled, trackDatadogScreens } from './datadog'
export { deviceConsole } from './deviceConsole'
export {
  AuthErrorLogger,
  BoostrapLogger,
  DemoLogger,
  ErrorLogger,
  StorageLogger,
  TTErrorLogger,
} from './errorLogger'
export { logger } from './logger'
