import { fetchQuery, graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'

/** Loads who is signed in, where and with what. Tells whether anybody is. */
export async function fetchBootstrap(): Promise<boolean> {
  const { apiCore } = await fetchQuery(BootstrapDocument)
  if (!apiCore) throw new Error('The bootstrap answer tells nothing about the session')
  return Boolean(apiCore.currents[0]?.access?.id)
}

/** The signed-in context as the cache holds it; nothing before the first bootstrap and after a reset. */
export const readBootstrap = () => graphqlClient.readQuery({ query: BootstrapDocument }) ?? undefined

/** Somebody can reach several companies, but acts in the first one listed. */
export const readCurrent = () => readBootstrap()?.apiCore?.currents[0]
