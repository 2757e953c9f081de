import { ApolloLink } from '@apollo/client'
import { type Observable, of, throwError } from 'rxjs'

import { graphqlClient } from '@/data/graphql'

import { bulkCancel, bulkCreate, bulkUpdate } from './bookingChanges'

const wish = { accessId: 1, workSpaceId: 2, date: '2026-05-21', slots: [1], capacity: 1 }
const changes = {
  bulkCreateSpacecontrolBooking: () => bulkCreate(wish),
  bulkUpdateSpacecontrolBooking: () => bulkUpdate({ ...wish, ids: [3] }),
  bulkCancelSpacecontrolBooking: () => bulkCancel({ ids: [3] }),
}
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'Taken' }
const lostLine = () => throwError(() => new TypeError('The line is lost'))

/** Only the change itself is answered; what is asked afterwards gets lost. */
const outcomes = async (answer: (field: string) => Observable<object>) => {
  const results: boolean[] = []
  for (const [field, change] of Object.entries(changes)) {
    const isChange = (name = '') => name.toLowerCase() === field.toLowerCase()
    graphqlClient.setLink(
      new ApolloLink(({ operationName }) => (isChange(operationName) ? answer(field) : lostLine())),
    )
    results.push(await change())
  }
  return results
}
const payload = (content: object | null) => (field: string) =>
  of({ data: { spaceControlMutations: { __typename: 'spaceControlMutations', [field]: content } } })

test.each([
  ['done', payload({ bookings: [], errors: [] }), [true, true, true]],
  [
    'refused, though bookings came along',
    payload({ bookings: [], errors: [refusal] }),
    [false, false, false],
  ],
  ['without bookings', payload({ bookings: null, errors: null }), [false, false, true]],
  ['without a payload', payload(null), [false, false, false]],
  ['refused as a whole', () => of({ errors: [{ message: 'No' }] }), [false, false, false]],
  ['lost', lostLine, [false, false, false]],
])('whether a place was booked, changed or given back: %s', async (_answer, answer, expected) => {
  expect(await outcomes(answer)).toEqual(expected)
})
