/*
 * Turns whatever was thrown into an Error, writes its text to the log and hands the Error itself
 * to crash reporting, with a domain tag and optional details. Subclasses differ only in their
 * static domain, which the shared methods read through `this`.
 */
import { crashReports, type CrashReportContext } from '@/platform/crashReports'

import { logger } from './logger'

interface TrackOptions {
  type?: string
  hint?: string
}

/** Anything can be thrown, a whole answer included: of what is no error, only its message may leave the device. */
function toError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown
  // The message may be an object again: { message: { code: 3 } } gets past this line and becomes
  // "Unknown failure" in the next, as does null.
  const message =
    typeof thrown === 'object' && thrown !== null && 'message' in thrown ? thrown.message : thrown
  return new Error(typeof message === 'object' ? 'Unknown failure' : String(message))
}

/** Reports technical failures to the log and to crash reporting. */
export class ErrorLogger {
  /**
   * Found through the class before the dot. A bare `StorageLogger.trackError` passed on as a
   * callback loses `this` and fails after writing to the log.
   */
  static domain?: string

  static trackError(thrown: unknown, options: TrackOptions = {}): void {
    const error = toError(thrown)
    logger.error(String(error))
    crashReports.captureException(error, this.getTrackParams(options))
  }

  static trackMessage(message: string, options: TrackOptions = {}): void {
    logger.info(message)
    crashReports.captureMessage(message, this.getTrackParams(options))
  }

  /**
   * Spreading '' or undefined adds nothing, so empty details leave no key.
   */
  static getTrackParams({ type, hint }: TrackOptions): CrashReportContext {
    return {
      tags: this.domain ? { domain: this.domain } : {},
      extra: { ...(type && { type }), ...(hint && { hint }) },
    }
  }
}

export class AuthErrorLogger extends ErrorLogger {
  static override domain = 'Auth'
}

/** Clock-in actions. */
export class TTErrorLogger extends ErrorLogger {
  static override domain = 'TimeTracking'
}

export class StorageLogger extends ErrorLogger {
  static override domain = 'Storage'
}

export class BoostrapLogger extends ErrorLogger {
  static override domain = 'Bootstrap'
}

export class DemoLogger extends ErrorLogger {
  static override domain = 'Demo'
}
