import { buildSettings } from '../buildSettings'
import { sentrySettings } from './settings'
import type { CrashReports } from './types'

export type { CrashReportContext } from './types'

type Sentry = typeof import('@sentry/react-native')

let sentry: Sentry | undefined

export const crashReports = {
  start: options => {
    const dsn = buildSettings.SENTRY_DSN
    if (!options.isEnabled || !dsn) return
    // Loaded at once and not by import(): a crash while the first screen is built must be caught too.
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    const library: Sentry = require('@sentry/react-native')
    library.init(sentrySettings(dsn, options))
    sentry = library
  },
  captureException: (error, context) => void sentry?.captureException(error, context),
  captureMessage: (message, context) => void sentry?.captureMessage(message, context),
  addBreadcrumb: (message, data) => sentry?.addBreadcrumb({ message, data }),
  setTags: tags => sentry?.setTags(tags),
  setUser: user => sentry?.setUser(user),
  wrap: Root => sentry?.wrap(Root) ?? Root,
} satisfies CrashReports
