/*
 * Checks the paging and the delayed search of useFoundEmployees against a server whose answers the
 * test releases by hand. The link writes down every question and holds its answer back until
 * answer is called with the same text. That way a test decides which answer comes late, and fake
 * timers decide when a pause in typing is over. A question is the search text, a space and the
 * page, so ' 1' is the first page without a search.
 */
import { ApolloClient, ApolloLink, Observable } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { setupCache } from '@/data/graphql/cache'

import { useFoundEmployees } from './useFoundEmployees'

const days = { startAt: '2031-05-07', endAt: '2031-05-07' }

/** A company of so many people, whose server answers whenever `answer` is called for a question. */
async function open(headcount: number) {
  const waiting = new Map<string, () => void>()
  const asked: string[] = []
  const link = new ApolloLink(({ variables: { search = '', page, perPage } }) => {
    const question = `${search} ${page}`
    asked.push(question)
    return new Observable(observer => {
      waiting.set(question, () => {
        // A search finds one person; without one, everybody is there with ids from 1.
        const everybody = Array.from({ length: search ? 1 : headcount }, (_, index) => index + 1)
        // With 15 to a page and 31 people, page 3 is slice(30, 45), which leaves one.
        const nodes = everybody.slice((page - 1) * perPage, page * perPage).map(id => ({
          __typename: 'ShiftManagementEmployeesPermission',
          id,
          access: { __typename: 'ApiCoreAccess', id, avatar: null, fullName: `${search}${id}` },
        }))
        const employeesPermissionsConnection = { __typename: 'Employees', nodes }
        observer.next({
          data: { shiftManagement: { __typename: 'shiftManagement', employeesPermissionsConnection } },
        })
        observer.complete()
      })
    })
  })
  // A new cache for each list, so that no test is answered from another's data.
  const client = new ApolloClient({ link, cache: setupCache() })
  const wrapper = ({ children }: PropsWithChildren) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  const { result, rerender } = await renderHook(
    ({ typed }: { typed: string }) => useFoundEmployees(days, typed),
    {
      initialProps: { typed: '' },
      wrapper,
    },
  )
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time))
  return {
    asked,
    count: () => result.current.items.length,
    // A question that was never asked has no answer waiting, and the call does nothing.
    answer: (question: string) => act(async () => waiting.get(question)?.()),
    loadMore: () => act(async () => void result.current.nextPage.load?.()),
    // The default pause is as long as the delay of the search, so the text goes out; 100 is too
    // short for that.
    async type(typed: string, pause = 500) {
      await rerender({ typed })
      await wait(pause)
    },
  }
}

beforeEach(() => jest.useFakeTimers())

test.each([
  [31, [' 1', ' 2', ' 3']],
  [30, [' 1', ' 2', ' 3']], // a last page that is full may be followed by another
])('%i people come in pages, one at a time', async (headcount, expected) => {
  const list = await open(headcount)
  await list.loadMore() // the first page isn't there yet
  // ' 4' should never be asked. The round for it shows that loading more after a short or empty
  // page adds no question.
  for (const question of [...expected, ' 4']) {
    await list.answer(question)
    await list.loadMore()
  }
  expect(list.asked).toEqual(expected)
  expect(list.count()).toBe(headcount)
})

test('a search goes out when the typing pauses, and a late answer to the one before is let go', async () => {
  const list = await open(31)
  await list.answer(' 1')
  await list.loadMore()
  await list.type('a', 100)
  await list.type('an')
  expect(list.asked).toEqual([' 1', ' 2', 'an 1'])
  // The second page of the full list arrives when 'an' has already taken over, so it must not
  // show.
  await list.answer(' 2')
  expect(list.count()).toBe(0)
  await list.answer('an 1')
  expect(list.count()).toBe(1)
})

test('a letter that is typed and taken back leaves the list as it was', async () => {
  const list = await open(31)
  await list.answer(' 1')
  await list.loadMore()
  await list.answer(' 2')
  await list.type('a', 100)
  await list.type('')
  // Both pages are still there, and neither 'a' nor the first page was asked for again.
  expect([list.count(), list.asked]).toEqual([30, [' 1', ' 2']])
})
