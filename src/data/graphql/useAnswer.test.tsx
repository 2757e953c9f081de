/*
 * Runs `useAnswer` in a rendered hook, with a real Apollo client and cache, against a scripted
 * platform. `open` takes the outcomes in the order in which requests use them up, so a test has to
 * list one for each request it expects; a request beyond the list fails like a lost connection.
 * Where the moment of an answer matters, a `Subject` keeps it open until the test settles it
 * inside `act`. Each `open` builds its own client and cache, so no test sees another's data.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { of, Subject, throwError, type Observable } from 'rxjs'

import { pause } from '@/core/network'
import { noteChange } from '@/data/http'

import { createCurrentStep } from './currentStep'
import { useAnswer } from './useAnswer'

interface Answer {
  timeoff: { __typename: 'timeoff'; count: number }
}

const query: TypedDocumentNode<Answer, { year: number }> = gql`
  query ($year: Int) {
    timeoff {
      count(year: $year)
    }
  }
`
const answer = (count: number) => of({ data: { timeoff: { __typename: 'timeoff', count } } })
const failure = () => throwError(() => new Error('Network Error'))

async function open(...answers: Observable<ApolloLink.Result>[]) {
  const platform = new ApolloLink(() => answers.shift() ?? failure())
  // `timeoff` has no id, so by default a new answer would replace the stored object. Merging keeps
  // the count of 2026 beside that of 2027.
  const cache = new InMemoryCache({ typePolicies: { timeoff: { merge: true } } })
  const client = new ApolloClient({
    cache,
    link: createCurrentStep().concat(platform),
  })
  const wrapper = ({ children }: PropsWithChildren) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  const { result, rerender } = await renderHook(
    ({ year }: { year: number }) =>
      useAnswer(query, { variables: { year }, fetchPolicy: 'cache-and-network' }),
    { wrapper, initialProps: { year: 2026 } },
  )
  // Gives the count, if there is one, followed by the flags that are set: `[3, 'outdated']`. A
  // count of 0 would be filtered out too, so the tests use others.
  const read = () => {
    const { data, loading, hasFailed, isOutdated } = result.current
    const state = [loading && 'loading', hasFailed && 'failed', isOutdated && 'outdated']
    return [data?.timeoff.count, ...state].filter(Boolean)
  }
  const retry = () => act(() => result.current.retry())
  return { cache, read, retry, rerender, isLost: () => result.current.isLost }
}

test('a failure can be mended; what is known stays while it is asked for again and after that has failed', async () => {
  // The seven outcomes go to the first question, its two retries, the question for 2027 and its
  // three retries.
  const screen = await open(failure(), failure(), answer(3), failure(), answer(3), failure(), answer(3))
  expect(screen.read()).toEqual(['failed'])
  await screen.retry()
  expect(screen.read()).toEqual(['failed'])
  await screen.retry()
  expect(screen.read()).toEqual([3])

  await screen.rerender({ year: 2027 })
  expect(screen.read()).toEqual(['failed'])
  await screen.retry() // the same number as for the year before
  expect(screen.read()).toEqual([3])
  await screen.retry()
  expect(screen.read()).toEqual([3, 'outdated'])
  await screen.retry()
  expect(screen.read()).toEqual([3])
})

test('a refusal, in whatever part, is an answer: only what was lost keeps people waiting for another one', async () => {
  // This arrives as an answer that holds errors, while `failure` breaks the link without any;
  // `isLost` tells the two apart.
  const refusal = of({ errors: [{ message: 'Not you', path: ['timeoff', 'days', 0, 'name'] }] })
  const screen = await open(refusal, failure(), refusal)
  expect([...screen.read(), screen.isLost()]).toEqual(['failed', false])
  await screen.retry()
  expect([...screen.read(), screen.isLost()]).toEqual(['failed', true])
  await screen.retry()
  expect([...screen.read(), screen.isLost()]).toEqual(['failed', false])
})

test('nobody sees an answer that a change has overtaken', async () => {
  const before = new Subject<ApolloLink.Result>()
  const screen = await open(before, answer(4))
  // The first question is still open here. Its late count of 3 is dropped, and asking again uses
  // up `answer(4)`.
  noteChange('/leaves/7')
  await act(async () => {
    before.next({ data: { timeoff: { __typename: 'timeoff', count: 3 } } })
    before.complete()
  })
  expect(screen.read()).toEqual([4])
})

test('what is known follows a change while it is asked for again', async () => {
  const slow = new Subject<ApolloLink.Result>()
  // 2026 gets 3, 2027 gets 5, and the return to 2026 asks again without ever being answered. So
  // the 2 at the end can only come from the cache.
  const screen = await open(answer(3), answer(5), slow)
  await screen.rerender({ year: 2027 })
  await screen.rerender({ year: 2026 })
  expect(screen.read()).toEqual([3])
  await act(async () => {
    const data = { timeoff: { __typename: 'timeoff' as const, count: 2 } }
    screen.cache.writeQuery({ query, variables: { year: 2026 }, data })
    await pause(0) // then the client tells of it
  })
  expect(screen.read()).toEqual([2])
})

test('a retry also brings what the device has learnt by another question, while this one was lost', async () => {
  const lost = new Subject<ApolloLink.Result>()
  const screen = await open(lost, answer(3))
  const data = { timeoff: { __typename: 'timeoff' as const, count: 3 } }
  await act(() => void screen.cache.writeQuery({ query, variables: { year: 2026 }, data }))
  await act(async () => lost.error(new Error('Network Error')))
  expect(screen.read()).toEqual(['failed'])
  // This brings the same 3 that the cache holds already. As nothing changes there, `useQuery`
  // keeps its error, and the hook has to show what it kept from the retry itself.
  await screen.retry()
  expect(screen.read()).toEqual([3])
})
