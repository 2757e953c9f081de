/* eslint-disable no-console -- the one place that writes to the device's console */

/** For what has no better place: messages while remote logging is off, and the failures of logging itself. */
export const deviceConsole = {
  log: (...values: unknown[]) => console.log(...values),
  warn: (...values: unknown[]) => console.warn(...values),
  error: (...values: unknown[]) => console.error(...values),
}
