/*
 * Runs the list hook on a real client and cache, with the test in the server's place. Each request
 * becomes a `Subject` that stays open until the test answers or fails it, so the cache can change
 * while a question is under way. Each test takes a fresh client from `start`, and what the list
 * should find in the cache has to be written before `open`.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Subject } from 'rxjs'

import { pause } from '@/core/network'

import { useNonPaginatedListQuery } from './useNonPaginatedListQuery'

interface Answer {
  inbox: { __typename: 'inbox'; letters: string[] }
}

const query: TypedDocumentNode<Answer> = gql`
  query {
    inbox {
      letters
    }
  }
`
const answer = (...letters: string[]): Answer => ({ inbox: { __typename: 'inbox', letters } })
const toItems = (letters: readonly string[]) => [...letters]

const neighbour = gql`
  query {
    inbox {
      unread
    }
  }
`

function start() {
  // In order of arrival: `questions[0]` is the first request sent, and the length tells how many
  // there were.
  const questions: Subject<ApolloLink.Result>[] = []
  const link = new ApolloLink(() => {
    const question = new Subject<ApolloLink.Result>()
    questions.push(question)
    return question
  })
  // `inbox` has no id, so it is stored within the root query. Without merging, an answer with
  // `unread` alone would drop `letters`.
  const cache = new InMemoryCache({ typePolicies: { inbox: { merge: true } } })
  const client = new ApolloClient({ cache, link })
  const change = (...letters: string[]) =>
    act(async () => {
      client.cache.writeQuery({ query, data: answer(...letters) })
      await pause(0) // then the client tells of it
    })
  /** How often somebody could read that there is none. */
  const sawNone = jest.fn()
  const open = () =>
    renderHook(
      () => {
        const list = useNonPaginatedListQuery({
          query,
          root: 'inbox',
          queryName: 'letters',
          formatter: toItems,
        })
        // Counted while rendering, since a state that lasts for a single render is gone before a
        // test can read `result`.
        if (!list.loading && list.items.length === 0) sawNone()
        return list
      },
      {
        wrapper: ({ children }: PropsWithChildren) => (
          <ApolloProvider client={client}>{children}</ApolloProvider>
        ),
      },
    )
  return { questions, client, change, open, sawNone }
}

test('a list that is being asked for follows what people change meanwhile, also if it never comes', async () => {
  const { questions, change, open } = start()
  await change('a', 'b')
  const { result, unmount } = await open()
  expect(result.current.items).toEqual(['a', 'b'])
  await change('b')
  expect(result.current.items).toEqual(['b'])
  await act(async () => questions[0]?.error(new Error('Network Error')))
  expect(result.current.items).toEqual(['b'])
  await unmount()

  // Opened anew, the list asks again although the cache holds `b`; that request is `questions[1]`.
  const later = await open()
  await change()
  expect(later.result.current.items).toEqual([])
  await act(async () => {
    questions[1]?.next({ data: { ...answer('c') } })
    questions[1]?.complete()
  })
  expect(later.result.current.items).toEqual(['c'])
  await change('c', 'd')
  expect(later.result.current.items).toEqual(['c', 'd'])
  // One for each opening: no write to the cache has sent another.
  expect(questions).toHaveLength(2)
})

test('a list is asked for once, whatever else of its namespace is answered meanwhile', async () => {
  const { questions, client, open } = start()
  const { result } = await open()
  await act(async () => {
    // `letters` is still missing from the cache at this point, so a query that reacts to this
    // write would find its data incomplete and ask again.
    client.cache.writeQuery({ query: neighbour, data: { inbox: { __typename: 'inbox', unread: 2 } } })
    await pause(0)
  })
  expect(questions).toHaveLength(1)
  await act(async () => questions[0]?.next({ data: answer('a') }))
  expect(result.current.items).toEqual(['a'])
})

test('a list that was empty never says that there is none once its answer brings some', async () => {
  const { questions, change, open, sawNone } = start()
  // Stores an empty list, which is a complete answer, unlike a cache that holds no `letters`.
  await change()
  const { result } = await open()
  await act(async () => {
    questions[0]?.next({ data: answer('a') })
    // Leaves time for the client to tell of the stored answer, so that renders which follow from
    // it are counted too.
    await pause(0)
  })
  expect(result.current.items).toEqual(['a'])
  expect(sawNone).not.toHaveBeenCalled()
})
