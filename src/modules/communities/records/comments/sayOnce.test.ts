/*
 * Checks sayOnce against the real cache. One new comment must raise the post's count by one,
 * whatever loads meanwhile, and a repeat after a failure must find a comment that had arrived
 * after all.
 */
import { ApolloLink } from '@apollo/client'
import { of } from 'rxjs'

import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { sayOnce } from './sayOnce'

const ME = 1002
const POST = 7

// The count starts at 2. If a load during the sending brings 3, nothing may be added; if it brings
// 2 again, one must be. Both end at 3.
test.each([
  ['before the answer', 3],
  ['not at all', 2],
])('words are counted once, be it that the news load %s', async (_when, loaded) => {
  const post = { __typename: 'PostsPost', id: POST }
  const load = (totalCount: number) =>
    graphqlClient.cache.restore({
      [`PostsPost:${POST}`]: { ...post, commentsConnection: { __typename: 'Comments', totalCount } },
    })
  load(2)
  await sayOnce(POST, 'Well done', async () => void load(loaded))
  expect(graphqlClient.cache.extract()).toMatchObject({
    [`PostsPost:${POST}`]: { commentsConnection: { totalCount: 3 } },
  })
})

test('words whose answer was lost are said once, and equal ones from before or of others aren’t taken for them', async () => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  const comment = (id: number, author: number, createdAt: string) => ({
    __typename: 'PostsComment',
    id,
    author: { __typename: 'AccessesAccess', id: author, avatar: null, fullName: null },
    text: 'Thanks &amp; bye',
    createdAt,
  })
  // Neither of these may pass for the words being sent: the first is by ME but from 2020, the
  // second is fresh but by another author.
  const comments = [comment(1, ME, '2020-01-01T00:00:00Z'), comment(2, ME + 1, new Date().toISOString())]
  // The array is copied at each query, so a comment pushed later is part of the next answer.
  graphqlClient.setLink(
    new ApolloLink(() => of({ data: { posts: { __typename: 'posts', comments: [...comments] } } })),
  )

  const send = jest.fn().mockRejectedValue(new Error('The platform broke down'))
  const say = () => sayOnce(POST, 'Thanks & bye', send)
  await expect(say()).rejects.toThrow('The platform broke down')

  comments.push(comment(3, ME, new Date().toISOString())) // it had arrived after all
  // The third comment is by ME and newer than the first try, so it is taken for the lost one: the
  // result is true and send isn't called again.
  expect(await say()).toBe(true)
  expect(send).toHaveBeenCalledTimes(1)
})
