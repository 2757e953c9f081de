import type { ApolloClient } from '@apollo/client'

import { pause } from '@/core/network'

/** The context of questions that their own hook tries again, as `useAnswer` does: `retryFailed` leaves them alone. */
export const RETRIED_HERE = { isRetriedHere: true }

const getMounted = (client: ApolloClient) =>
  [...client.getObservableQueries()].filter(query => !query.getCurrentResult().loading)

/** For each return to the app: asks the mounted questions again that have failed, unless their screens do so. */
export async function retryFailed(client: ApolloClient): Promise<void> {
  await pause(0) // the screens come first
  for (const query of getMounted(client)) {
    const hasFailed = Boolean(query.getCurrentResult().error)
    if (hasFailed && !query.options.context?.isRetriedHere) query.refetch().catch(() => {})
  }
}

/**
 * For the end of a notice: whatever is asked each time its screen opens is asked behind the screens that stay open. Should
 * that fail, they go on as they are.
 */
export async function renewMounted(client: ApolloClient): Promise<void> {
  await pause(0)
  for (const { options, variables } of getMounted(client)) {
    if (options.initialFetchPolicy !== 'cache-and-network') continue
    client.query({ query: options.query, variables, fetchPolicy: 'network-only' }).catch(() => {})
  }
}
