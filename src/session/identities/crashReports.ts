import { CombinedGraphQLErrors, CombinedProtocolErrors, LinkError } from '@apollo/client/errors'

import { env } from '@/core/config'
import { i18n } from '@/core/i18n'
import { getNativeBuildVersion, getOTAPage, getOTAVersion } from '@/core/updates'
import {
  getCurrentAccessId,
  getCurrentCompanyId,
  getCurrentCompanyName,
  getCurrentCompanySize,
} from '@/data/context'
import { HttpError } from '@/data/http'
import { crashReports } from '@/platform/crashReports'

import { known } from './known'

/** A failed request is no fault of the app's. It is in the remote log, where there are a great many. */
const isFailedRequest = (error: unknown) =>
  error instanceof HttpError ||
  LinkError.is(error) ||
  CombinedGraphQLErrors.is(error) ||
  CombinedProtocolErrors.is(error)

/** The first thing that starts, so that it sees everything else fail. */
export function initializeSentry(): void {
  const { sentryEnabled, environment } = env()
  crashReports.start({
    isEnabled: sentryEnabled,
    environment,
    isWorthReporting: error => !isFailedRequest(error),
  })
}

export function setupSentryInitialScope(): void {
  crashReports.setTags(
    known<string | boolean>({
      locale: i18n.language,
      debug: false,
      ota_version: getOTAVersion(),
      build_number: getNativeBuildVersion(),
      'ota-url': getOTAPage(),
    }),
  )
}

export function addSessionInfoToSentryScope(): void {
  const accessId = getCurrentAccessId()
  if (!accessId) return
  const companyId = getCurrentCompanyId()
  crashReports.setUser({
    ...known({ company_id: companyId, company_name: getCurrentCompanyName(), locale: i18n.language }),
    id: String(accessId),
  })
  crashReports.setTags(
    known<string | number>({ company_id: companyId, company_size: getCurrentCompanySize() }),
  )
}
