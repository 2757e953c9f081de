import type { ReactNativeOptions } from '@sentry/react-native'

import { withoutQuery } from '../withoutQuery'
import type { CrashReportOptions } from './types'

const ADDRESS_FIELDS = ['url', 'from', 'to']

/**
 * What both forms of the app tell the service: a fifth of all errors, no address with its query, and no word of what a
 * browser's page calls the things that are pressed. That names people, and what they ask for.
 */
export const sentrySettings = (dsn: string, options: CrashReportOptions): ReactNativeOptions => ({
  dsn,
  environment: options.environment,
  enableAutoSessionTracking: true,
  sampleRate: 0.2,
  beforeSend: (event, hint) => {
    if (hint.originalException !== undefined && !options.isWorthReporting(hint.originalException)) return null
    if (event.request?.url) event.request.url = withoutQuery(event.request.url)
    return event
  },
  beforeBreadcrumb: breadcrumb => {
    if (breadcrumb.category?.startsWith('ui.')) delete breadcrumb.message
    for (const field of ADDRESS_FIELDS) {
      const address: unknown = breadcrumb.data?.[field]
      if (breadcrumb.data && typeof address === 'string') breadcrumb.data[field] = withoutQuery(address)
    }
    return breadcrumb
  },
})
