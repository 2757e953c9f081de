import { buildSettings } from '../buildSettings'
import { createLateService } from '../lateService'
import { sentrySettings } from './settings'
import type { CrashReportOptions, CrashReports } from './types'

export type { CrashReportContext } from './types'

const sentry = createLateService(async ({ dsn, options }: { dsn: string; options: CrashReportOptions }) => {
  const library = await import('@sentry/react-native')
  library.init(sentrySettings(dsn, options))
  return library
})

let isOn = false

function call(action: Parameters<typeof sentry.call<unknown>>[0]) {
  if (isOn) sentry.call(action).catch(() => {})
}

export const crashReports = {
  start: options => {
    const dsn = buildSettings.SENTRY_DSN
    if (!options.isEnabled || !dsn) return
    isOn = true
    // A page that can't load the library (a blocker, no line) works on without reports.
    sentry.start({ dsn, options }).catch(() => {})
  },
  captureException: (error, context) => call(library => library.captureException(error, context)),
  captureMessage: (message, context) => call(library => library.captureMessage(message, context)),
  addBreadcrumb: (message, data) => call(library => library.addBreadcrumb({ message, data })),
  setTags: tags => call(library => library.setTags(tags)),
  setUser: user => call(library => library.setUser(user)),
  wrap: Root => Root, // the wrapper only notes touches, and the page's own clicks are noted anyway
} satisfies CrashReports
