import { useQuery } from '@apollo/client/react'
import { useEffect, useMemo, useState } from 'react'

import { useRefreshing } from '@/core/hooks'
import { PostDetailDocument } from '@/data/graphql/generated/operations/PostDetail'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { normalizeFragment } from '../records/normalizeFragment'

export function usePost(id: number) {
  const { data, loading, error, refetch } = useQuery(PostDetailDocument, {
    variables: { ids: [id] },
    skip: !id, // none, or no number
    fetchPolicy: 'cache-and-network',
  })
  const node = data?.posts?.postsConnection.nodes[0]
  const wholeText = useWholeText(node?.description, { hasAnswered: !loading && !error })
  const post = useMemo(
    () => node && normalizeFragment({ ...node, description: wholeText ?? node.description }),
    [node, wholeText],
  )
  const { isRefreshing, onRefresh } = useRefreshing(refetch)
  return { post, loading: loading && !post, refresh: onRefresh, refreshing: isRefreshing }
}

/**
 * Lists bring the same post with the beginning of its text only. One that is loaded meanwhile must not cut the text
 * that somebody is reading: it stays as this screen's own question was last answered.
 */
function useWholeText(current: string | null | undefined, { hasAnswered }: { hasAnswered: boolean }) {
  const [wholeText, setWholeText] = useState<string | null>()
  const keep = useEffectEvent(() => setWholeText(current))
  useEffect(() => {
    if (hasAnswered) keep()
  }, [hasAnswered])
  return wholeText
}
