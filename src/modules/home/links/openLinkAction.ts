import { log } from '@/core/analytics'
import { getCurrentCompanyPublicUrl } from '@/data/context'
import { linking } from '@/platform/linking'

import { getUrlExtension } from './getUrlExtension'

/** Opens one of the company's links. What it answers goes to analytics. */
export async function openLinkAction({ linkUrl }: Record<string, unknown>) {
  const address = String(linkUrl)
  if (address === getCurrentCompanyPublicUrl()) log('Visit open positions link')
  void linking.openPage(address)
  return {
    link_domain: new URL(address).hostname,
    file_type: getUrlExtension(address),
    link_url: address,
  }
}
