import { env } from '@/core/config'
import { useCurrentAccess, useIsCurrentCompanyQuorvelle } from '@/data/context'

/** Staff at their own company, and whoever runs a build made for developing, see how the app works inside. */
export function useIsPrivileged(): boolean {
  const isStaff = useCurrentAccess({ cacheOnly: true })?.isStaff ?? false
  const isAtHome = useIsCurrentCompanyQuorvelle()
  return (isStaff && isAtHome) || env().debug
}
