import { createContext, type PropsWithChildren, useContext, useState } from 'react'

import { PostsReactionCollection } from './reactions/PostsReactionCollection'
import { PostsVisitCollection } from './visits'

const createCommunities = () => ({
  visits: new PostsVisitCollection(),
  reactions: new PostsReactionCollection(),
})

const CommunitiesContext = createContext(createCommunities())

/** What the screens of one stack remember together, for as long as it lives. */
export function CommunitiesProvider({ children }: PropsWithChildren) {
  const [communities] = useState(createCommunities)
  return <CommunitiesContext value={communities}>{children}</CommunitiesContext>
}

export const useCommunities = () => useContext(CommunitiesContext)
