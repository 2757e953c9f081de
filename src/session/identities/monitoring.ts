import { i18n } from '@/core/i18n'
import { isDatadogEnabled } from '@/core/logging'
import {
  getCurrentAccessId,
  getCurrentCompanyId,
  getCurrentCompanyIndustry,
  getCurrentCompanyName,
  getCurrentCompanySize,
} from '@/data/context'
import { monitoring } from '@/platform/monitoring'

import { known } from './known'

/** Names nobody before they are signed in: what is typed into the sign-in form stays on the phone. */
export function setupDatadogUser(): void {
  const accessId = getCurrentAccessId()
  if (!isDatadogEnabled() || !accessId) return
  monitoring.setUser({
    ...known<string | number>({
      company_id: getCurrentCompanyId(),
      company_name: getCurrentCompanyName(),
      company_size: getCurrentCompanySize(),
      company_industry: getCurrentCompanyIndustry(),
      locale: i18n.language,
    }),
    id: String(accessId),
  })
}
