/*
 * Tests the feed, the reactions and the comments of posts through the API, as an employee and a
 * manager. REST writes the reactions and GraphQL reads them back, so the two have to share their
 * state. A reset before each test takes away the reactions and comments of the one before.
 */
import {
  CreatePostCommentDocument,
  ListPostsDocument,
  PostCommentsDocument,
  PostDetailDocument,
} from '@/data/graphql/generated'
import type { ListPostsQuery } from '@/data/graphql/generated/operations/ListPosts'
import { createSandbox, type Sandbox } from './index'
import { signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())
beforeEach(() => sandbox.reset())

const EMPLOYEE = 1002
const POST = 1501

test('the feed has more than three pages, newest first, each post once', async () => {
  const { graphql } = await signIn(sandbox.url, 'employee')
  const seen: { id: number; publishedAt: string | null }[] = []
  // Undefined asks for the first page, and null ends the loop. The two must stay apart, or the
  // loop would never start.
  let after: string | null | undefined
  while (after !== null) {
    const { data } = await graphql(ListPostsDocument, { types: ['Event', 'Announcement', 'Kudo'], after })
    const { nodes, pageInfo } = (data as ListPostsQuery).posts!.postsConnection
    seen.push(...nodes)
    after = pageInfo.hasNextPage ? pageInfo.endCursor : null
  }
  expect(seen.length).toBeGreaterThan(30)
  // An id that turned up on two pages would make the set smaller than the list.
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length)
  const moments = seen.map(({ publishedAt }) => Date.parse(publishedAt ?? ''))
  // Sorting a copy is needed because sort works in place and would otherwise compare the list with
  // itself. Posts of the same moment may stand in either order.
  expect(moments).toEqual([...moments].sort((a, b) => b - a))
})

test('everybody reacts once with each emoji, and takes back only what is theirs', async () => {
  const employee = await signIn(sandbox.url, 'employee')
  const reaction = { code: 'rocket', post_id: POST, author_id: EMPLOYEE }
  const { body } = await employee.post('/posts/reactions', reaction)
  // Repeating the request gives back the same body, id included, so a double tap makes no second
  // reaction.
  expect((await employee.post('/posts/reactions', reaction)).body).toEqual(body)

  const manager = await signIn(sandbox.url, 'manager')
  // The whole post is turned into text, so the emoji is found however deep it lies. The manager
  // does the reading, which shows that a reaction is visible to others.
  const codes = async () => JSON.stringify((await manager.graphql(PostDetailDocument, { ids: [POST] })).data)
  expect(await codes()).toContain('rocket')
  // The refused attempt must leave the reaction in place; the employee's own delete right after
  // would not find it otherwise.
  expect((await manager.delete(`/posts/reactions/${body.id}`)).status).toBe(403)
  expect((await employee.delete(`/posts/reactions/${body.id}`)).status).toBe(200)
  expect(await codes()).not.toContain('rocket')
})

test('a comment is kept as it was typed, and one without words is refused', async () => {
  const { graphql } = await signIn(sandbox.url, 'employee')
  await graphql(CreatePostCommentDocument, { postId: POST, text: 'I <3 rye' })
  const refused = await graphql(CreatePostCommentDocument, { postId: POST, text: '   ' })
  // The refusal shows as a null comment inside the usual mutation result.
  expect(refused.data).toMatchObject({ postsMutations: { createPostsComment: { comment: null } } })
  const { data } = await graphql(PostCommentsDocument, { postId: POST })
  const { comments } = data!.posts as { comments: object[] }
  // The newest comment stands last. Finding the first text there also proves that the blank one
  // was not stored. The text is read back as HTML, with '<' written as '&lt;'.
  expect(comments.at(-1)).toMatchObject({ text: 'I &lt;3 rye', author: { id: EMPLOYEE } })
})
