import { ApolloClient } from '@apollo/client'

import { persist, setupCache } from './cache'
import { createHttpStep, createTransport, getEndpoint } from './transport'

const cache = setupCache()
const forgetSaved = persist(cache)

/** The one GraphQL client. Until the start-up has set its transport, its requests carry no session. */
export const graphqlClient = new ApolloClient({ cache, link: createHttpStep(getEndpoint) })

/**
 * Rebuilds the transport from what is stored on the device. Call it whenever the session may have changed, at the
 * end of a sign-out too: its cookies would be sent on otherwise. Cache and watched queries stay.
 */
export async function setGraphQLClientLink(): Promise<void> {
  graphqlClient.setLink(await createTransport())
}

/** Forgets every answer, on the device too. The small flags of the fast store go with them. */
export async function resetCache(): Promise<void> {
  forgetSaved()
  await graphqlClient.clearStore()
}
