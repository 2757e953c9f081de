/*
 * Runs the predicate that initializeSentry hands to the crash reporter on sample errors. The
 * reporter's start is stubbed, so the predicate is read from its recorded argument, and two of the
 * failures come out of a real Apollo client, marked the way the library marks them.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client'
import { of, throwError } from 'rxjs'

import { HttpError } from '@/data/http'
import { crashReports } from '@/platform/crashReports'

import { initializeSentry } from '.'

/** What a GraphQL request over this link fails with. */
const failureOf = (link: ApolloLink) =>
  new ApolloClient({ link, cache: new InMemoryCache() })
    .query({
      query: gql`
        {
          version
        }
      `,
    })
    .then(
      () => undefined,
      (error: unknown) => error,
    )

test('failed requests never become crash reports, faults of the app do', async () => {
  const start = jest.spyOn(crashReports, 'start').mockImplementation(() => {})
  initializeSentry()
  const isWorthReporting = start.mock.lastCall?.[0].isWorthReporting

  const failures = [
    new HttpError('Network Error', { method: 'GET', url: '/livez', session: 0 }),
    await failureOf(new ApolloLink(() => throwError(() => new TypeError('Failed to fetch')))),
    await failureOf(new ApolloLink(() => of({ errors: [{ message: 'refused' }] }))),
  ]
  expect(failures.map(error => isWorthReporting?.(error))).toEqual([false, false, false])
  // The class doesn't decide: a TypeError that came through a link is held back above, while this
  // one never passed through a request.
  expect(isWorthReporting?.(new TypeError('undefined is not a function'))).toBe(true)
})
