/*
 * Runs WidgetLoad on fake timers, once with fetchData and once with a GraphQL query whose link
 * answers from the same made-up day. The second question is answered after the third, with a count
 * that no longer holds.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client'
import { delay, of } from 'rxjs'

import { WidgetLoad } from './WidgetLoad'

/** What is due, as the platform knows it when it is asked; its second answer takes the longest. */
function createDay() {
  let due = 4
  const delays = [10, 300]
  return {
    finishAll: () => (due = 0),
    // The count is copied when the question is put, so an answer that takes 300 ms still says 4
    // after finishAll.
    ask: () => ({ answer: { due }, after: delays.shift() ?? 10 }),
  }
}

const afterFetch = (answer: unknown) => ({ isEmpty: (answer as { due: number }).due === 0 })

test.each(['REST', 'GraphQL'])(
  'an answer by %s that a later one has overtaken brings no tasks back that are done',
  async way => {
    jest.useFakeTimers()
    const day = createDay()
    const link = new ApolloLink(() => {
      const { answer, after } = day.ask()
      return of({ data: answer }).pipe(delay(after))
    })
    const fetchData = () => {
      const { answer, after } = day.ask()
      return new Promise(resolve => setTimeout(() => resolve(answer), after))
    }
    const source = way === 'REST' ? { fetchData } : { query: gql`{ due }` } // prettier-ignore
    const load = new WidgetLoad(
      { ...source, afterFetch },
      new ApolloClient({ cache: new InMemoryCache(), link }),
    )
    const stop = load.start()
    await jest.advanceTimersByTimeAsync(20)
    void load.reload()
    day.finishAll()
    void load.reload()
    await jest.advanceTimersByTimeAsync(200)
    expect(load.state).toBe('empty')
    // The slow answer comes at 320 ms; by GraphQL it leads to one more question, answered 10 ms
    // later.
    await jest.advanceTimersByTimeAsync(500)
    expect(load.state).toBe('empty')
    stop()
  },
)
