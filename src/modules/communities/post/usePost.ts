import { useQuery } from '@apollo/client/react'
import { useCallback, useEffect, useMemo, useState } from 'react'

import { useRefreshing } from '@/core/hooks'
import { PostDetailDocument, type PostDetailQuery } from '@/data/graphql/generated/operations/PostDetail'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useCachedPost } from '../records/useCachedPost'

const readNode = (answer: PostDetailQuery | undefined) => answer?.posts?.postsConnection.nodes[0]

/** The post as its card shows it, at once, and whole when the platform has answered. */
export function usePost(id: number) {
  const known = useCachedPost(id)
  const { data, loading, error, refetch } = useQuery(PostDetailDocument, {
    variables: { ids: [id] },
    skip: !id, // none, or no number
    fetchPolicy: 'cache-and-network',
  })
  const node = readNode(data)
  const isGone = data !== undefined && !node

  // Lists bring the same post with the beginning of its text only. One that is loaded meanwhile must not cut the text
  // that somebody is reading: it stays as this screen's own question was last answered.
  const [wholeText, setWholeText] = useState<string | null>()
  const hasAnswered = !loading && !error
  const keepText = useEffectEvent(() => setWholeText(node?.description))
  useEffect(() => {
    if (hasAnswered) keepText()
  }, [hasAnswered])
  const reload = useCallback(async () => {
    const answer = await refetch()
    setWholeText(readNode(answer.data)?.description)
  }, [refetch])
  const { isRefreshing, onRefresh } = useRefreshing(reload)

  const post = useMemo(
    () => (known && !isGone ? { ...known, description: wholeText ?? known.description } : undefined),
    [known, isGone, wholeText],
  )
  return {
    post,
    loading: loading && !post,
    /** Without the whole text; its beginning may be there. */
    hasFailed: error !== undefined && wholeText === undefined,
    refresh: onRefresh,
    /** Without a wheel. What is lost leaves the post as it is. */
    reload: useCallback(() => reload().catch(() => {}), [reload]),
    refreshing: isRefreshing,
  }
}
