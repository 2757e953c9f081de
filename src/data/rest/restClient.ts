import { log } from '@/core/analytics'
import { env } from '@/core/config'
import { getCredentials, type Credentials } from '@/core/storage'
import { httpClient, type HttpHeaders } from '@/data/http'

import { apiClient } from './apiClient'

/** What every REST request says about itself; the token only where somebody acts as another person. */
export const getHeaders = (credentials?: Partial<Credentials>): HttpHeaders => ({
  ...(credentials?.accessToken && { Authorization: `Bearer ${credentials.accessToken}` }),
  'X-Quorvelle-Origin': 'mobile',
  'Cache-Control': 'no-cache',
  Pragma: 'no-cache',
})

/**
 * Points all stores at the active environment, with the stored token when asked to. What is read here holds for
 * every request until the next call.
 */
export async function configureRestClient(isAuthenticated = false): Promise<void> {
  log('Configure REST client')
  const credentials = isAuthenticated ? await getCredentials(true) : undefined
  apiClient(httpClient, {
    apiPath: env().apiEndpoint ?? '',
    commonOptions: { headers: getHeaders(credentials) },
  })
}
