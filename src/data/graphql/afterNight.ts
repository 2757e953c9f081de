import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client'
import { DateTime } from 'luxon'

import { isPassing } from '@/data/http'
import { appState } from '@/platform/appState'

import { BootstrapDocument } from './generated/operations/Bootstrap'

const today = () => DateTime.now().toISODate()

interface Question {
  query: DocumentNode
  variables?: OperationVariables
}

/**
 * Makes every query but the given ones ask the server again when it is next used. Records stay, and so do the
 * given answers, without a moment in which their readers would find nothing.
 */
function keepOnly(client: ApolloClient, queries: Question[]) {
  client.cache.batch({
    update(cache) {
      const answers = queries.map(query => ({ ...query, data: cache.readQuery(query) }))
      cache.evict({ id: 'ROOT_QUERY' })
      for (const answer of answers) {
        if (answer.data) cache.writeQuery(answer)
      }
    },
  })
}

/**
 * An app that comes back on another day than it went shows answers of that day: what is on screen stays there
 * while it is asked for again, everything else goes to the server when it is first used.
 */
export function refreshAfterNight(client: ApolloClient) {
  let lastDay = today()
  return appState.onChange(state => {
    const dayBefore = lastDay
    if (state !== 'active' || today() === dayBefore) return
    lastDay = today()
    const mounted = [...client.getObservableQueries()].map(({ options: { query, variables } }) => ({
      query,
      variables,
    }))
    keepOnly(client, [{ query: BootstrapDocument }, ...mounted])
    client.refetchObservableQueries().catch(error => {
      // Each screen shows its own failure. Without a connection, the next return tries again.
      if (isPassing(error)) lastDay = dayBefore
    })
  })
}
