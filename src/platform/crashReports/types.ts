import type { ComponentType } from 'react'

export interface CrashReportOptions {
  isEnabled: boolean
  environment: string
  /** Asked about the exception behind each report; a report without one is always sent. */
  isWorthReporting: (error: unknown) => boolean
}

export interface CrashReportContext {
  tags: Record<string, string>
  extra: Record<string, string>
}

type Facts = Record<string, string | number | boolean | undefined>

/** Reports of crashes and errors. Nothing is loaded or sent until it was started as enabled, with a project to send to. */
export interface CrashReports {
  start(options: CrashReportOptions): void
  captureException(error: Error, context?: CrashReportContext): void
  captureMessage(message: string, context?: CrashReportContext): void
  /** A step on the way to a later crash: reports carry the last ones. */
  addBreadcrumb(message: string, data: Facts): void
  setTags(tags: Facts): void
  setUser(user: Facts & { id: string }): void
  /** Goes around the root component, so that a report tells what was touched before. */
  wrap<Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props>
}
