/*
 * Checks how PostCommentsList draws many comments: in steps, the newest first, and without drawing
 * the old ones again when another arrives. A mock in place of DescriptionHTML notes each text it
 * is given, and the Profiler records at each commit how many there are by then. The answers come
 * from a link put into the real client.
 */
import { ApolloLink } from '@apollo/client'
import { act, render, screen } from '@testing-library/react-native'
import { Profiler } from 'react'
import { of } from 'rxjs'

import { setupI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { PostCommentsDocument } from '@/data/graphql/generated/operations/PostComments'
import { Providers } from '@/orlim/catalogue/Providers'

import { PostCommentsList } from './PostCommentsList'

const POST = 7

/** Every text that was drawn, as often as that was done. */
const mockDrawn: string[] = []
// Jest moves this call above the imports and lets its factory use outer variables only if their
// names begin with "mock". The array is touched when a row is drawn, and by then it exists.
jest.mock('@/orlim/atoms/DescriptionHTML', () => ({
  DescriptionHTML: ({ description }: { description: string }) => {
    mockDrawn.push(description)
    return null
  },
}))

/** The newest first. */
const answer = (count: number) => ({
  posts: {
    __typename: 'posts' as const,
    comments: Array.from({ length: count }, (_, index) => ({
      __typename: 'PostsComment' as const,
      id: count - index,
      author: null,
      text: `Comment ${count - index}`,
      createdAt: new Date(Date.UTC(2026, 4, 1, 0, count - index)).toISOString(),
    })),
  },
})

test('of many comments the newest show first, all follow, and another one is drawn alone', async () => {
  await setupI18n('en')
  graphqlClient.setLink(new ApolloLink(() => of({ data: answer(35) })))
  const steps: number[] = []
  await render(
    <GraphQLProvider>
      <Providers firstLevel>
        <Profiler id="comments" onRender={() => steps.push(mockDrawn.length)}>
          <PostCommentsList postId={POST} />
        </Profiler>
      </Providers>
    </GraphQLProvider>,
  )
  await screen.findByText('35 comments')
  expect(mockDrawn).toEqual(answer(35).posts.comments.map(({ text }) => text))
  // Rows begins with 35 - 10 = 25 missing and shows 10; then 15, 5 and -5 missing give 20, 30 and
  // 35. The 0 is from before the comments are there, and the Set drops commits that drew no new
  // text.
  expect([...new Set(steps)]).toEqual([0, 10, 20, 30, 35])

  // Emptied so that only the effect of the next write is counted. The earlier rows are memoised by
  // id, which leaves the new one.
  mockDrawn.length = 0
  const variables = { postId: POST }
  await act(async () =>
    graphqlClient.writeQuery({ query: PostCommentsDocument, variables, data: answer(36) }),
  )
  expect(mockDrawn).toEqual(['Comment 36'])
})
