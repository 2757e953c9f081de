/*
 * Follows the current company while a component is mounted. The hooks for single fields pass
 * through one generic hook, which reads the field from the whole record.
 */
import { env } from '@/core/config'
import type { CurrentCompanyFragment } from '@/data/graphql/generated/fragments/CurrentCompany'

import { useCurrent, type CacheOptions } from './useCurrent'

/** The company that makes this app uses it as well, and sees more of it. */
const QUORVELLE_COMPANY_ID = 1

/**
 * Unlike the access hook, this one reads just the cache unless told otherwise.
 */
export const useCurrentCompany = ({ cacheOnly = true }: CacheOptions = {}) =>
  useCurrent(cacheOnly)?.company ?? undefined

/**
 * A cacheOnly left undefined falls to the default of useCurrentCompany, which is true.
 */
export const useCurrentCompanyAttribute = <Attribute extends keyof CurrentCompanyFragment>({
  attribute,
  cacheOnly,
}: CacheOptions & { attribute: Attribute }) => useCurrentCompany({ cacheOnly })?.[attribute]

export const useCurrentCompanyId = (options?: CacheOptions) =>
  useCurrentCompanyAttribute({ ...options, attribute: 'id' })

export const useCurrentCompanyLocale = (options?: CacheOptions) =>
  useCurrentCompanyAttribute({ ...options, attribute: 'locale' })

export const useCurrentCompanyCurrency = (options?: CacheOptions) =>
  useCurrentCompanyAttribute({ ...options, attribute: 'currency' })

/**
 * False as well until the context is in the cache, and in any environment but production.
 */
export function useIsCurrentCompanyQuorvelle(): boolean {
  const id = useCurrentCompanyId()
  return env().environment === 'production' && id === QUORVELLE_COMPANY_ID
}
