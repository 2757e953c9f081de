import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import { CreatePostCommentDocument } from '@/data/graphql/generated/operations/CreatePostComment'
import { PostCommentsDocument } from '@/data/graphql/generated/operations/PostComments'
import { requireSuccess } from '@/data/http'

import { readComments, sayOnce } from '../../records/comments/sayOnce'

/** True when the platform has taken the comment: it then stands in the list already. */
export const createPostComment = (postId: number, text: string) =>
  sayOnce(postId, text, async () => {
    const data = await mutate(CreatePostCommentDocument, { postId, text })
    const comment = requireSuccess(data?.postsMutations?.createPostsComment?.comment)
    const known = readComments(postId)
    if (!known) {
      // The others could not be loaded: written into the cache alone, this one would look like the only comment.
      void fetchQuery(PostCommentsDocument, { postId }).catch(() => {})
      return undefined
    }
    // Whoever has opened the post again meanwhile may have it in the list already.
    const comments = [comment, ...known.filter(({ id }) => id !== comment.id)]
    graphqlClient.writeQuery({
      query: PostCommentsDocument,
      variables: { postId },
      data: { posts: { __typename: 'posts', comments } },
    })
    return comments.length
  })
