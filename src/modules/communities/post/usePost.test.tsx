/*
 * Checks that usePost keeps the whole text of an open post when a list writes a shorter one into
 * the cache, while its other fields still follow. The link reads the variable text at each query,
 * so changing that changes the platform's next answer.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { of } from 'rxjs'

import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { ListPostsDocument } from '@/data/graphql/generated/operations/ListPosts'

import { post } from '../records/testing/post'
import { usePost } from './usePost'

/**
 * Serves as the answer to the post's own query and as the data written for the list.
 */
const answer = (description: string) => ({
  posts: {
    __typename: 'posts' as const,
    postsConnection: {
      __typename: 'PostsPostsConnection' as const,
      nodes: [{ ...post, description }],
      pageInfo: { __typename: 'PageInfo' as const, endCursor: null, hasNextPage: false },
    },
  },
})

test('a list that brings the beginning of the text leaves the open post whole, and brings the rest', async () => {
  let text = 'The whole of it'
  graphqlClient.setLink(new ApolloLink(() => of({ data: answer(text) })))
  const { result } = await renderHook(() => usePost(post.id), { wrapper: GraphQLProvider })
  await waitFor(() => expect(result.current.post?.description).toBe('The whole of it'))

  const shortened = answer('The whole...')
  const [node] = shortened.posts.postsConnection.nodes
  // The new title proves that the write has reached the hook; an unchanged text alone would also
  // be found if nothing had arrived.
  Object.assign(node ?? {}, { title: 'New title' })
  await act(async () => graphqlClient.writeQuery({ query: ListPostsDocument, data: shortened }))
  expect(result.current.post).toMatchObject({ description: 'The whole of it', title: 'New title' })

  // A refresh asks the post's own query again, and its answer does replace the kept text.
  text = 'Written anew'
  await act(() => result.current.refresh())
  await waitFor(() => expect(result.current.post?.description).toBe('Written anew'))
})
