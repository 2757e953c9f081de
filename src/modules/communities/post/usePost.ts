import { useQuery } from '@apollo/client/react'
import { useCallback, useEffect, useMemo, useState } from 'react'

import { useRefreshing } from '@/core/hooks'
import { PostDetailDocument, type PostDetailQuery } from '@/data/graphql/generated/operations/PostDetail'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { normalizeFragment } from '../records/normalizeFragment'

const readNode = (answer: PostDetailQuery | undefined) => answer?.posts?.postsConnection.nodes[0]

export function usePost(id: number) {
  const { data, loading, error, refetch } = useQuery(PostDetailDocument, {
    variables: { ids: [id] },
    skip: !id, // none, or no number
    fetchPolicy: 'cache-and-network',
  })
  const node = readNode(data)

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
    () => node && normalizeFragment({ ...node, description: wholeText ?? node.description }),
    [node, wholeText],
  )
  return {
    post,
    loading: loading && !post,
    hasFailed: error !== undefined && !post,
    refresh: onRefresh,
    refreshing: isRefreshing,
  }
}
