import { useQuery } from '@apollo/client/react'

import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'

export interface CacheOptions {
  /** Never asks the server: nothing is known until somebody else has loaded the signed-in context. */
  cacheOnly?: boolean
}

/** The signed-in context, followed while the screen is open. */
export function useCurrent(cacheOnly: boolean) {
  const { data } = useQuery(BootstrapDocument, {
    fetchPolicy: cacheOnly ? 'cache-only' : 'cache-first',
    notifyOnNetworkStatusChange: false,
  })
  return data?.apiCore?.currents[0]
}
