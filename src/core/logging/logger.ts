import { monitoring, type MonitoringLevel } from '@/platform/monitoring'

import { isDatadogEnabled } from './datadog'
import { deviceConsole } from './deviceConsole'

type LogContext = Record<string, unknown>

function write(level: MonitoringLevel, message: string, context?: LogContext) {
  if (isDatadogEnabled()) {
    monitoring.log(level, message, context).catch(error => deviceConsole.error(String(error)))
  } else if (context) {
    deviceConsole.log(message, context)
  } else {
    deviceConsole.log(message)
  }
}

/**
 * Writes to the remote log, or to the device's console where there is none. Never pass what a person typed, nor
 * a position, a code, a request or an answer.
 */
export const logger = {
  error: (message: string, context?: LogContext) => write('error', message, context),
  warn: (message: string, context?: LogContext) => write('warn', message, context),
  info: (message: string, context?: LogContext) => write('info', message, context),
  debug: (message: string, context?: LogContext) => write('debug', message, context),
}
