import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useCurrentCompany } from '@/data/context'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'

/** What people do in the browser: work with the web application, or complain where nobody else reads it. */
export function useOutsidePages() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { slug, countryQuorvelleDomain } = useCurrentCompany() ?? {}
  const tellFailure = () => showToast(t('common.error'), 'error')

  /** The real one, whatever platform this build works with. */
  const openWebsite = async () => {
    const url = buildSettings.PROD_FRONTEND_ENDPOINT
    if (!url) return tellFailure()
    try {
      if (!(await linking.open(url))) log("Don't know how to open URI:", { url })
    } catch {
      tellFailure()
    }
  }

  const openComplaints = () => {
    if (!slug || !countryQuorvelleDomain) return tellFailure()
    void linking.open(`https://${slug}.${countryQuorvelleDomain}/complaints`)
  }
  return { openWebsite, openComplaints }
}
