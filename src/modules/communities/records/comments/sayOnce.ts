import { hasSameWords } from '@/core/text'
import { getCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { PostCommentsDocument } from '@/data/graphql/generated/operations/PostComments'
import { createOnce, isSince } from '@/data/http'

/** The comments on a post as far as somebody has looked at them. */
export const readComments = (postId: number) =>
  graphqlClient.readQuery({ query: PostCommentsDocument, variables: { postId } })?.posts?.comments

/** Posts in the news tell how many comments they have. */
const countComments = (postId: number, count: (before: number) => number) =>
  graphqlClient.cache.modify<{ commentsConnection: { totalCount: number } }>({
    id: `PostsPost:${postId}`,
    fields: {
      commentsConnection: comments =>
        'totalCount' in comments ? { ...comments, totalCount: count(comments.totalCount) } : comments,
    },
  })

/**
 * Comments on a post in the way that is given, which may tell how many comments there are now. True when the platform
 * has the words. Those whose answer was lost are found among the comments, and not said again.
 */
export async function sayOnce(
  postId: number,
  text: string,
  send: () => Promise<number | undefined>,
): Promise<true> {
  const authorId = getCurrentAccessId()
  const known = readComments(postId)?.map(({ id }) => id)
  const sentAt = Date.now()
  const isNew = (id: number, createdAt: string | null) =>
    known ? !known.includes(id) : isSince(sentAt, createdAt)
  const create = async () => {
    let before = -Infinity // as long as no news show the post
    countComments(postId, count => (before = count))
    const total = await send()
    // The news may have loaded meanwhile, and count the words already.
    countComments(postId, count => total ?? Math.max(count, before + 1))
    return true as const
  }
  const find = async () => {
    const { posts } = await fetchQuery(PostCommentsDocument, { postId })
    const comments = posts?.comments ?? []
    countComments(postId, () => comments.length)
    const isThere = comments.some(
      ({ id, author, createdAt, text: said }) =>
        author?.id === authorId && isNew(id, createdAt) && hasSameWords(said ?? '', text),
    )
    return isThere || undefined
  }
  return createOnce(`comment on post ${postId}`, text, { create, find, takesMore: true })
}
