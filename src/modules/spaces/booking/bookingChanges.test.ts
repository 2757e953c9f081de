/*
 * Checks what the three booking changes report, with Apollo links in place of the server. The
 * first table varies the answer to the change itself. The second loses that answer and lets the
 * queries show whether the change arrived, so that success has to be read from the bookings and
 * slots found afterwards.
 */
import { ApolloLink } from '@apollo/client'
import { type Observable, of, throwError } from 'rxjs'

import { resetAllSingletonCollections } from '@/core/state'
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { bulkCreate, bulkUpdate, cancelBooking } from './bookingChanges'

/**
 * Asks for slots 1 and 3; the days in the second table are laid out to fit this.
 */
const wish = { accessId: 1, workSpaceId: 2, date: '2026-05-21', slots: [1, 3], capacity: 1 }
const draft = {}
/**
 * The keys are the mutations' field names. They tell which operation is the change and name the
 * field in its payload, so they have to match the schema. The order is that of the expected
 * results: create, update, cancel.
 */
const changes = {
  bulkCreateSpacecontrolBooking: () => bulkCreate(draft, wish),
  bulkUpdateSpacecontrolBooking: () => bulkUpdate({ ...wish, ids: [3] }),
  bulkCancelSpacecontrolBooking: () => cancelBooking(3),
}
afterEach(resetAllSingletonCollections)

const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'Taken' }
const lostLine = () => throwError(() => new TypeError('The line is lost'))

/** Only the change itself is answered; what is asked afterwards gets lost. */
const outcomes = async (answer: (field: string) => Observable<object>) => {
  const results: boolean[] = []
  // One after the other, because the client is shared and each round replaces its link.
  for (const [field, change] of Object.entries(changes)) {
    // Operation and field names differ in case, hence the lower case. An operation without a name
    // matches nothing.
    const isChange = (name = '') => name.toLowerCase() === field.toLowerCase()
    graphqlClient.setLink(
      new ApolloLink(({ operationName }) => (isChange(operationName) ? answer(field) : lostLine())),
    )
    results.push(await change())
  }
  return results
}
/**
 * Wraps the content in the shape of a mutation's answer; the field is filled in later, once for
 * each change.
 */
const payload = (content: object | null) => (field: string) =>
  of({ data: { spaceControlMutations: { __typename: 'spaceControlMutations', [field]: content } } })

// An error in the payload outweighs bookings that came with it. Without bookings and errors only
// the cancellation counts as done, as it has no booking to show for itself.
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

const bookingOf = (id: number) => ({
  __typename: 'SpaceControlBooking',
  id,
  access: { __typename: 'Access', id: 1 },
  capacity: 1,
  date: wish.date,
  startsAt: '08:00',
  endsAt: '10:00',
  status: 'active',
  workSpace: null,
})

const slotOf = (slotNumber: number, bookingIds: number[]) => ({
  __typename: 'SpaceControlWorkSpaceSlot',
  allowMultipleBookings: true,
  bookingIds,
  currentCapacity: 5,
  endsAt: '10:00',
  originalCapacity: 9,
  slotNumber,
  startsAt: '08:00',
  workSpaceId: wish.workSpaceId,
})

/** The slots of a space on one day, each with the bookings that hold it; 9 is a colleague's. */
type Day = number[][]

/** Every change loses its answer; those that arrive leave the second day. */
function loseAnswers(before: Day, after: Day) {
  // Stands for the server's state. Queries read it, and a change replaces it.
  let day = before
  graphqlClient.setLink(
    new ApolloLink(({ operationName, variables }) => {
      // An id may hold several slots but is listed once. The colleague's 9 shows up in the slots,
      // never among one's own bookings.
      const own = [...new Set(day.flat())].filter(id => id !== 9)
      const answers: Record<string, object> = {
        GetSpaceControlBookings: { bookings: own.map(bookingOf) },
        GetBooking: { booking: own.includes(variables.id) ? bookingOf(variables.id) : null },
        GetWorkSpaceSlots: { workSpaceSlots: day.map((ids, index) => slotOf(index + 1, ids)) },
      }
      // Whatever isn't one of the three queries is taken for the change: the day moves on, and the
      // caller gets only a network error.
      const answer = answers[operationName ?? '']
      if (answer) return of({ data: { spaceControl: { __typename: 'spaceControl', ...answer } } })
      day = after
      return lostLine()
    }),
  )
}

// In the first row, bookings 5 and 6 newly hold slots 1 and 3, just as wished, while 4 was there
// before. In the row with fewer slots, booking 3 keeps slot 1, slot 2 becomes free and a new
// booking 5 takes over slot 3.
test.each<[string, () => Promise<boolean>, Day, Day]>([
  ['booked', changes.bulkCreateSpacecontrolBooking, [[9], [], [], [4]], [[9, 5], [], [6], [4]]],
  [
    'booked, where nobody could tell the slots at first',
    changes.bulkCreateSpacecontrolBooking,
    [],
    [[5], [], [6]],
  ],
  [
    'changed into one more slot',
    changes.bulkUpdateSpacecontrolBooking,
    [[3], [9], [], [4]],
    [[3], [9], [5], [4]],
  ],
  ['changed into fewer', changes.bulkUpdateSpacecontrolBooking, [[3], [3], [3], []], [[3], [], [5], []]],
  ['given back', changes.bulkCancelSpacecontrolBooking, [[3], [4], [], []], [[], [4], [], []]],
])(
  'what was %s is told as done though its answer got lost, and only then',
  async (_, change, before, after) => {
    // Puts the bootstrap data into the cache beforehand. The link has no answer for that query and
    // would take it for the change.
    graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
    // First the change never arrives: the day stays as it was, and the result must be false. Then
    // the same call does arrive, again without an answer, and must give true.
    loseAnswers(before, before)
    expect(await change()).toBe(false)
    loseAnswers(before, after)
    expect(await change()).toBe(true)
  },
)
