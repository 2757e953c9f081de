import { useTranslation } from '@/core/i18n'
import { Callout } from '@/orlim/atoms/Callout'

import { getPolicyLook } from './looks'

/** Whether the expense is within the company's limits, where there are any for it. */
export function SpendingPolicyBanner({ policyStatus }: { policyStatus: string | undefined }) {
  const { t } = useTranslation()
  const look = getPolicyLook(policyStatus)
  return look ? (
    <Callout compact description={t(look.text)} iconName={look.icon} variant={look.variant} />
  ) : null
}
