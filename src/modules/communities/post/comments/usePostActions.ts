/*
 * Sends a comment on one post and, once it is accepted, puts it at the head of the cached
 * comments, so that the list shows it without loading again.
 */
import { useMutation } from '@apollo/client/react'

import { CreatePostCommentDocument } from '@/data/graphql/generated/operations/CreatePostComment'
import { PostCommentsDocument } from '@/data/graphql/generated/operations/PostComments'

export function usePostActions(postId: number) {
  const [create] = useMutation(CreatePostCommentDocument)

  /** True when the platform has taken the comment: it then stands in the list already. */
  const createPostComment = async ({ text }: { text: string }): Promise<boolean> => {
    const { data } = await create({
      variables: { postId, text },
      // Apollo runs this before the promise of create resolves, so the cache has the comment by
      // the time the caller gets true.
      update(cache, answer) {
        const comment = answer.data?.postsMutations?.createPostsComment?.comment
        // An answer without a comment leaves the cache untouched, and the caller gets false.
        if (!comment) return
        const list = { query: PostCommentsDocument, variables: { postId } }
        const earlier = cache.readQuery(list)?.posts?.comments ?? []
        cache.writeQuery({
          ...list,
          data: { posts: { __typename: 'posts', comments: [comment, ...earlier] } },
        })
      },
    })
    return Boolean(data?.postsMutations?.createPostsComment?.comment)
  }
  return { createPostComment }
}
