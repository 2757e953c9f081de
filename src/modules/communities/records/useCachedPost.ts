import { useFragment } from '@apollo/client/react'
import { useMemo } from 'react'

import { PostThumbnailDataFragmentDoc } from '@/data/graphql/generated/fragments/PostThumbnailData'

import { normalizeFragment, type PostViewModel } from './normalizeFragment'

/** A post as any answer has brought it. Whatever happens to it shows at once, wherever it is drawn. */
export function useCachedPost(id: number): PostViewModel | undefined {
  const { data, complete } = useFragment({
    fragment: PostThumbnailDataFragmentDoc,
    fragmentName: 'PostThumbnailData',
    from: `PostsPost:${id}`,
  })
  return useMemo(() => (complete ? normalizeFragment(data) : undefined), [complete, data])
}
