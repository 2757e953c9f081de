/*
 * Serves posts through routes and GraphQL resolvers that work on the same state. Reads start from
 * companyPosts and gather comments, reactions and visits by post id. New comments, reactions and
 * visits are stored under the signed-in caller, and both ways of commenting meet in addComment,
 * which checks and escapes the text before it is kept.
 */
import { found, refusal, refuse } from '../../core/answer'
import type { Call, Domain, Resolver } from '../../core/domain'
import { describeFile } from '../files/state'
import { people } from '../people/state'
import { companyPosts, coverOf, groupReactions, listPosts, type PostQuery, reactionsTo } from './present'
import type { Comment, Post } from './records'
import { POST_GROUPS, posts } from './state'

/**
 * Searches what companyPosts gives for this call, so a post outside that list is treated as one
 * that isn't there.
 */
const findPost = (call: Call, id: number | undefined) =>
  found(
    companyPosts(call).find(post => post.id === id),
    'post',
  )

const commentsOn = (call: Call, postId: number) =>
  posts(call).comments.filter(({ post_id }) => post_id === postId)

const author: Resolver = ({ author_id }: Post | Comment, _args, call) =>
  people(call).accesses.get(author_id) ?? null

/**
 * The ampersand goes first, or those of the entities made after it would be escaped again. Line
 * breaks go last, or the angle brackets of their tag would turn into text.
 */
const escapeHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/\n/g, '<br>')

/**
 * Gives undefined for a missing post, a closed one or blank text and leaves the answer to its
 * callers: the route refuses with 422, the mutation returns a refusal. Trimming serves the check
 * alone; the text is stored with its blanks.
 */
function addComment(call: Call, postId: number | undefined, text = '') {
  const post = companyPosts(call).find(({ id }) => id === postId)
  if (!post?.allow_comments_and_reactions || !text.trim()) return undefined
  return posts(call).comments.add({
    post_id: post.id,
    author_id: call.me.access.id,
    text: escapeHtml(text),
    created_at: call.platform.now().toISOString(),
  })
}

export const domain: Domain = {
  routes: {
    /** Everybody is in all of them. */
    'GET /posts/groups': () => POST_GROUPS,

    'POST /posts/reactions': call => {
      const post = findPost(call, call.body.number('post_id'))
      const code = call.body.text('code') ?? refuse(422, 'A reaction needs an emoji')
      const author_id = call.me.access.id
      if (call.body.number('author_id') !== author_id) refuse(403, 'Nobody reacts for somebody else')
      if (!post.allow_comments_and_reactions) refuse(422, 'This post takes no reactions')
      const { reactions } = posts(call)
      // Sending the same emoji twice returns the first reaction; another emoji from the same
      // person is added beside it.
      return (
        reactionsTo(call, post).find(each => each.author_id === author_id && each.code === code) ??
        reactions.add({ post_id: post.id, author_id, code })
      )
    },
    'DELETE /posts/reactions/:id': call => {
      const { reactions } = posts(call)
      const reaction = found(reactions.get(call.params.number('id')), 'reaction')
      if (reaction.author_id !== call.me.access.id) refuse(403, 'This reaction is somebody else’s')
      reactions.remove(reaction.id)
      return reaction
    },

    'POST /posts/comments': call => {
      if (call.body.number('author_id') !== call.me.access.id) refuse(403, 'Nobody speaks for somebody else')
      const comment = addComment(call, call.body.number('post_id'), call.body.text('text'))
      return comment ?? refuse(422, 'Nothing can be said here')
    },

    'POST /posts/visits/find_or_create': call => {
      // There is one visit per person and post, however often it is opened, so visitsCount grows
      // by people and not by openings.
      const { visits } = posts(call)
      const visit = { post_id: findPost(call, call.body.number('post_id')).id, access_id: call.me.access.id }
      return (
        visits.find(({ post_id, access_id }) => post_id === visit.post_id && access_id === visit.access_id) ??
        visits.add(visit)
      )
    },
  },

  resolvers: {
    posts: {
      postsConnection: (_source, query: PostQuery, call) => listPosts(call, query),
      // Without postIds the comments of all these posts come back, with an empty list none.
      comments: (_source, { postIds }: { postIds?: number[] | null }, call) =>
        companyPosts(call)
          .filter(({ id }) => postIds?.includes(id) ?? true)
          .flatMap(({ id }) => commentsOn(call, id)),
    },

    PostsPost: {
      type: ({ type }: Post) => `Posts::V2::${type}`,
      author,
      target: ({ target_id }: Post, _args, call) => people(call).accesses.get(target_id) ?? null,
      targetName: () => null,
      group: ({ group_id }: Post) => POST_GROUPS.find(({ id }) => id === group_id) ?? null,
      coverImageUrl: (post: Post, _args, call) => coverOf(call, post),
      savedAttachments: ({ attachment_ids }: Post, _args, call) =>
        attachment_ids.map(id => describeFile(call, id)),
      // Cuts the day out of the text without converting it to another zone.
      eventOn: ({ starts_at }: Post) => starts_at?.slice(0, 10) ?? null,
      sendNotifications: () => true,
      createdAt: ({ published_at }: Post) => published_at,
      newReactions: (post: Post, _args, call) => groupReactions(call, post),
      reactionsCount: (post: Post, _args, call) => reactionsTo(call, post).length,
      commentsConnection: ({ id }: Post, _args, call) => ({ totalCount: commentsOn(call, id).length }),
      // With 40 earlier visits and 2 recorded ones this gives 42.
      visitsCount: ({ id, earlier_visits }: Post, _args, call) =>
        earlier_visits + posts(call).visits.filter(({ post_id }) => post_id === id).length,
    },
    PostsComment: { author },

    postsMutations: {
      createPostsComment: (_source, { postId, text }: { postId: number; text: string }, call) => {
        const comment = addComment(call, postId, text)
        return comment ? { comment } : refusal('Nothing can be said here')
      },
    },
  },
}
