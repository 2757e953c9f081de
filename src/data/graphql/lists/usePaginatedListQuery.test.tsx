/*
 * Mounts the list hook over a pretend platform inside the Apollo link, and checks which rows it
 * shows and which requests it sends. `open` builds platform, client and cache, waits for rows 1,
 * 2, 3 and returns actions that call the hook's own functions within `act`. Tests steer by setting
 * flags on `platform` before an action. The link reads them when a request arrives, so a later
 * change of flag leaves a request under way as it was.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { mergeMap, Observable, of, throwError, timer } from 'rxjs'

import { networkErrorStore, pause } from '@/core/network'
import { createTypePolicies } from '@/data/graphql/cache/typePolicies'

import { usePaginatedListQuery } from './usePaginatedListQuery'

interface Row {
  /**
   * With `id` this makes the cache's key, such as `TasksTask:8`, by which the tests look up or
   * evict a record.
   */
  __typename: 'TasksTask'
  id: number
}

interface Page {
  tasks: {
    __typename: 'tasks'
    tasksConnection: {
      __typename: 'TasksConnection'
      nodes: Row[]
      pageInfo: { __typename: 'PageInfo'; endCursor: string | null; hasNextPage: boolean }
      totalCount: number
    }
  }
}

interface Variables {
  after?: string
  page?: number
  perPage?: number
  search?: string
}

const query: TypedDocumentNode<Page, Variables> = gql`
  query ($after: String, $page: Int, $perPage: Int, $search: String) {
    tasks {
      tasksConnection(after: $after, page: $page, first: $perPage, search: $search) {
        nodes {
          id
        }
        pageInfo {
          endCursor
          hasNextPage
        }
        totalCount
      }
    }
  }
`

/**
 * Stands outside the component to stay the same function between renders: the hook's memos depend
 * on it and would otherwise compute the items anew each time.
 */
const toIds = (rows: readonly Row[]) => rows.map(({ id }) => ({ id }))

/** A platform whose rows change while somebody reads them, with a list that shows three a page. */
async function open(paging: { paginationType?: 'page-based' } = {}) {
  const platform = {
    rows: [1, 2, 3, 4, 5, 6, 7, 8],
    isDown: false,
    isSilent: false,
    isSlow: false,
    /** Each brings one answer of those that are late. */
    late: [] as (() => void)[],
    asked: [] as Variables[],
  }
  const link = new ApolloLink(({ variables }) => {
    const { after, page = 1, perPage = 10, search }: Variables = variables
    // Noted before the flags are looked at, so a request that fails or stays silent counts too.
    platform.asked.push(variables)
    if (platform.isDown) return throwError(() => new Error('Network Error'))
    if (platform.isSilent)
      return timer(20_000).pipe(mergeMap(() => throwError(() => new Error('No answer in time'))))
    const found = platform.rows.filter(id => !search || id > Number(search))
    // A cursor is the id of the last row read: after '3' the page starts at index 3, which is row
    // 4. By number, page 3 with three a page starts at index 6. A cursor whose row is gone gives
    // -1 + 1, the top of the list.
    const start = after ? found.indexOf(Number(after)) + 1 : (page - 1) * perPage
    const ids = found.slice(start, start + perPage)
    const connection: Page['tasks']['tasksConnection'] = {
      __typename: 'TasksConnection',
      nodes: ids.map(id => ({ __typename: 'TasksTask', id })),
      pageInfo: {
        __typename: 'PageInfo',
        endCursor: ids.length ? String(ids.at(-1)) : null,
        hasNextPage: start + perPage < found.length,
      },
      totalCount: found.length,
    }
    const answer = { data: { tasks: { __typename: 'tasks', tasksConnection: connection } } }
    if (!platform.isSlow) return of(answer)
    // The rows were picked when the request came in and only their delivery waits, so a change of
    // `rows` meanwhile doesn't reach this answer.
    return new Observable(observer => {
      platform.late.push(() => {
        observer.next(answer)
        observer.complete()
      })
    })
  })
  const client = new ApolloClient({ cache: new InMemoryCache({ typePolicies: createTypePolicies() }), link })
  const wrapper = ({ children }: PropsWithChildren) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  const { result, rerender } = await renderHook(
    (variables: Variables) =>
      usePaginatedListQuery({
        query,
        root: 'tasks',
        queryName: 'tasksConnection',
        variables: { perPage: 3, ...variables },
        formatter: toIds,
        ...paging,
      }),
    { wrapper, initialProps: {} },
  )
  const list = {
    platform,
    // Read at each call, because every render replaces `result.current`.
    get: () => result.current,
    ids: () => result.current.items.map(({ id }) => id),
    /** What rows find that read their records from the cache. */
    records: () => client.cache.extract(),
    search: (search: string) => rerender({ search }),
    // Does nothing when there is no `load`, so a test can ask past the end or after a loss and see
    // that no request went out.
    more: () => act(async () => result.current.nextPage.load?.()),
    /** Doesn't wait for it. */
    askForMore: () => act(async () => void result.current.nextPage.load?.()),
    retry: () => act(async () => result.current.nextPage.retry?.()),
    refresh: () => act(() => result.current.refresh()),
    /** What people do with the first page, as the cache keeps it. */
    drop: (id: number) =>
      act(async () => {
        // Leaves the first page's reference pointing at no record, and the cache skips such a row
        // when it reads the list.
        client.cache.evict({ id: `TasksTask:${id}` })
        await pause(0) // then the client tells of it
      }),
    /** Another part of the app has asked for the first page again. */
    changeFirstPage: async (rows: number[]) => {
      platform.rows = rows
      await act(async () => {
        // Has the query and variables of the hook's first page by cursor, so its answer replaces
        // the entry that the list follows. `network-only` makes it ask although the cache holds an
        // answer.
        await client.query({ query, variables: { perPage: 3 }, fetchPolicy: 'network-only' })
        await pause(0) // then the client tells of it
      })
    },
  }
  await waitFor(() => expect(list.ids()).toEqual([1, 2, 3]))
  return list
}

test('pages are read on by cursor, until one brings nothing', async () => {
  const list = await open()
  expect(list.get()).toMatchObject({ totalResults: 8, loading: false })
  await list.more()
  await list.more()
  expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6, 7, 8])
  // The hook fetches further pages past the cache and writes them there itself; without that write
  // this record would be absent.
  expect(list.records()).toHaveProperty('TasksTask:8')
  // Rows 7 and 8 came with a cursor, so the list still offers more. This request, after '8',
  // brings nothing and ends it, and the call below finds no `load`.
  await list.more()
  await list.more()
  expect(list.platform.asked.map(({ after }) => after)).toEqual([undefined, '3', '6', '8'])
  expect(list.get().nextPage.load).toBeUndefined()
})

test('a refresh starts over at the first page, also when nothing has changed', async () => {
  const list = await open({ paginationType: 'page-based' })
  await list.more()
  await list.more()
  await list.refresh()
  expect(list.ids()).toEqual([1, 2, 3])
  await list.more()
  expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6])
  // The last 2 shows that page numbers are counted from the first page again after a refresh.
  expect(list.platform.asked.map(({ page }) => page)).toEqual([1, 2, 3, 1, 2])
})

// Rows 1 to 6 are on show when the first page changes. In the first case it becomes 9, 1, 2: row 3
// is then neither there nor on the page behind (4, 5, 6), so the list has to put it back between
// them. With no row in common there is no place to join, and only the new first page remains.
describe('when the first page changes under the pages behind it', () => {
  test.each([
    ['a new row pushes one off it', [9, 1, 2, 3, 4, 5, 6, 7, 8], [9, 1, 2, 3, 4, 5, 6]],
    ['a row is gone from its middle', [1, 3, 4, 5, 6, 7, 8], [1, 3, 4, 5, 6]],
    ['a row is gone from its end', [1, 2, 4, 5, 6, 7, 8], [1, 2, 4, 5, 6]],
    ['the next page’s first row comes to its top', [4, 1, 2, 3, 5, 6, 7, 8], [4, 1, 2, 3, 5, 6]],
    ['a row from behind comes to its end', [1, 2, 6, 3, 4, 5, 7, 8], [1, 2, 6, 3, 4, 5]],
    ['it has nothing in common with them any more', [9, 10, 11, 12, 1, 2, 3], [9, 10, 11]],
  ])('because %s, no row is lost or shown twice', async (_reason, rows, shown) => {
    const list = await open()
    await list.more()
    await list.changeFirstPage(rows)
    expect(list.ids()).toEqual(shown)
    // Whatever the join left out has to turn up by the end, once and in the platform's order.
    while (list.get().nextPage.load) await list.more()
    expect(list.ids()).toEqual(rows)
  })
})

test('a row that comes to the top while the next page is on its way stays there', async () => {
  const list = await open()
  list.platform.isSlow = true
  await list.askForMore()
  list.platform.isSlow = false
  await list.changeFirstPage([9, 1, 2, 3, 4, 5, 6, 7, 8])
  expect(list.ids()).toEqual([9, 1, 2])
  // This page was asked for behind 1, 2, 3, and the hook remembers those rows with it. That is how
  // 3 returns between 2 and 4.
  await act(async () => list.platform.late.forEach(answer => answer()))
  expect(list.ids()).toEqual([9, 1, 2, 3, 4, 5, 6])
})

test('other variables start over at their own first page', async () => {
  const list = await open()
  await list.more()
  await list.search('4')
  await waitFor(() => expect(list.ids()).toEqual([5, 6, 7]))
  await list.more()
  expect(list.ids()).toEqual([5, 6, 7, 8])
})

test('a lost page changes nothing, and comes back when it is asked for again, and not by scrolling', async () => {
  const list = await open()
  list.platform.isDown = true
  await list.more()
  // The loss has taken `load` away, so this sends nothing: the two requests are the first page and
  // the lost one.
  await list.more()
  expect(list.platform.asked).toHaveLength(2)
  expect(list.ids()).toEqual([1, 2, 3])
  list.platform.isDown = false
  await list.retry()
  expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6])
  expect(list.get().nextPage).toMatchObject({ load: expect.any(Function), retry: undefined })
})

test('a lost page comes by itself once the platform can be reached again', async () => {
  const list = await open()
  list.platform.isDown = true
  await list.more()
  await act(async () => networkErrorStore().setConnected(false))
  // Comes before the connection returns, since the return itself sets off the new request.
  list.platform.isDown = false
  await act(async () => networkErrorStore().setConnected(true))
  expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6])
  expect(list.platform.asked).toHaveLength(3)
})

test('what was lost of one list is no matter of another, nor after a refresh', async () => {
  const list = await open()
  list.platform.isDown = true
  await list.more()
  list.platform.isDown = false
  await list.refresh()
  expect(list.get().nextPage.retry).toBeUndefined()
  list.platform.isDown = true
  await list.more()
  // The platform is still down, so this search loses its first page. With an error and no rows,
  // `retry` stands for a refresh instead of the next page.
  await list.search('1')
  await waitFor(() => expect(list.get().loading).toBe(false))
  list.platform.isDown = false
  await list.retry() // its first page was lost as well
  expect(list.ids()).toEqual([2, 3, 4])
  await list.search('2')
  await waitFor(() => expect(list.ids()).toEqual([3, 4, 5]))
  expect(list.get().nextPage.retry).toBeUndefined()
})

test('nothing waits for a page that is late, and its rows come into no other list', async () => {
  const list = await open()
  list.platform.isSlow = true
  await act(async () => {
    // Both calls reach the same function of the same render, where the state doesn't yet show a
    // page on its way; a ref in the hook stops the second.
    void list.get().nextPage.load?.()
    void list.get().nextPage.load?.() // before anything is drawn
  })
  await list.askForMore()
  expect(list.platform.asked).toHaveLength(2)
  expect(list.get()).toMatchObject({ loading: false, nextPage: { isLoading: true } })

  list.platform.isSlow = false
  await list.refresh()
  await list.more()
  expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6])
  list.platform.isSlow = true
  await list.askForMore()
  list.platform.isSlow = false
  await list.search('1')
  await waitFor(() => expect(list.ids()).toEqual([2, 3, 4]))
  expect(list.get().nextPage.isLoading).toBe(false)
  await list.more()
  // Two pages arrive here, one asked for before the refresh and one before the search. Neither
  // finds the state it was asked from, so neither is added.
  await act(async () => list.platform.late.forEach(answer => answer()))
  expect(list.ids()).toEqual([2, 3, 4, 5, 6, 7])
})

test('a wait for an answer that is lost has an end, and the next try another answer', async () => {
  const list = await open()
  jest.useFakeTimers()
  list.platform.isSilent = true
  await list.search('4')
  expect(list.get()).toMatchObject({ loading: true, error: undefined })
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  expect(list.get()).toMatchObject({ loading: false, error: expect.any(Error) })
  list.platform.isSilent = false
  await list.refresh()
  expect(list.ids()).toEqual([5, 6, 7])
  jest.useRealTimers()
})

test('a list that is being refreshed follows what people change meanwhile', async () => {
  const list = await open()
  list.platform.isSlow = true
  await act(async () => void list.get().refresh())
  // The refresh has no answer yet, so the row must vanish through the cache alone, without a third
  // request.
  await list.drop(2)
  expect(list.ids()).toEqual([1, 3])
  expect(list.platform.asked).toHaveLength(2)
})
