/*
 * Hands the GraphQL client to the tree below and ties its renewals to three moments: a new day,
 * the end of a notice and a return to the app.
 */
import { ApolloProvider } from '@apollo/client/react'
import { useEffect, type PropsWithChildren } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { onNoticeEnd } from '@/core/network'

import { refreshAfterNight } from './afterNight'
import { renewMounted, retryFailed } from './afterReturn'
import { graphqlClient } from './client'

/** Gives every screen the one GraphQL client. */
export function GraphQLProvider({ children }: PropsWithChildren) {
  // What this returns becomes the effect's cleanup.
  useEffect(() => refreshAfterNight(graphqlClient), [])
  useEffect(() => onNoticeEnd(() => void renewMounted(graphqlClient)), [])
  useReturnToApp(() => retryFailed(graphqlClient))
  return <ApolloProvider client={graphqlClient}>{children}</ApolloProvider>
}
