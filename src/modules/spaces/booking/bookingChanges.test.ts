import { ApolloLink } from '@apollo/client'
import { type Observable, of, throwError } from 'rxjs'

import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { bulkCancel, bulkCreate, bulkUpdate, refetchBookings } from './bookingChanges'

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

const bookingOf = (id: number, date: string) => ({
  __typename: 'SpaceControlBooking',
  id,
  capacity: 1,
  date,
  startsAt: '08:00',
  endsAt: '10:00',
  status: 'active',
  workSpace: {
    __typename: 'SpaceControlWorkSpace',
    id: wish.workSpaceId,
    description: null,
    startTime: '08:00',
    endTime: '18:00',
    name: 'Window desk',
    workArea: null,
    workSpaceTypeName: 'Desk',
    workSpaceTypeValue: 'desk',
  },
})

test('a change whose answer got lost is as good as any when the bookings show it', async () => {
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  const [mine, another] = [bookingOf(3, '2026-05-20'), bookingOf(4, '2026-05-20')]
  const afterwards: Record<keyof typeof changes, object[]> = {
    bulkCreateSpacecontrolBooking: [mine, another, bookingOf(5, wish.date)],
    bulkUpdateSpacecontrolBooking: [bookingOf(3, wish.date), another],
    bulkCancelSpacecontrolBooking: [another],
  }
  for (const [field, change] of Object.entries(changes)) {
    for (const isMade of [true, false]) {
      let bookings: object[] = [mine, another]
      graphqlClient.setLink(
        new ApolloLink(({ operationName }) => {
          if (operationName === 'GetSpaceControlBookings')
            return of({ data: { spaceControl: { __typename: 'spaceControl', bookings } } })
          if (isMade) bookings = afterwards[field as keyof typeof changes]
          return lostLine()
        }),
      )
      await refetchBookings()
      expect([field, await change()]).toEqual([field, isMade])
    }
  }
})
