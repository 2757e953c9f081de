import { ApolloProvider } from '@apollo/client/react'
import { useEffect, type PropsWithChildren } from 'react'

import { refreshAfterNight } from './afterNight'
import { graphqlClient } from './client'

/** Gives every screen the one GraphQL client. */
export function GraphQLProvider({ children }: PropsWithChildren) {
  useEffect(() => refreshAfterNight(graphqlClient), [])
  return <ApolloProvider client={graphqlClient}>{children}</ApolloProvider>
}
