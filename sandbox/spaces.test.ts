/*
 * Books, moves and cancels places through GraphQL and checks what remains in the slots of a day.
 * The helpers at the top read the current state anew on each call, so a test can act and then ask
 * what is left. Two people are signed in again after each reset, and the clock is set two days
 * before the day that gets booked. Refusals arrive as texts within the mutation's data, which is
 * why some tests search the answer as a string.
 */
import {
  BulkCancelSpacecontrolBookingDocument,
  BulkCreateSpacecontrolBookingDocument,
  BulkUpdateSpaceControlBookingDocument,
  GetBookingContextlessPermissionsDocument,
  GetSpaceControlBookingsDocument,
  GetWorkSpacesDocument,
  GetWorkSpacesWithBookingsDocument,
  GetWorkSpaceSlotsDocument,
} from '@/data/graphql/generated'
import type { GetBookingContextlessPermissionsQuery } from '@/data/graphql/generated/operations/GetBookingContextlessPermissions'
import type { GetSpaceControlBookingsQuery } from '@/data/graphql/generated/operations/GetSpaceControlBookings'
import type { GetWorkSpacesQuery } from '@/data/graphql/generated/operations/GetWorkSpaces'
import type { GetWorkSpacesWithBookingsQuery } from '@/data/graphql/generated/operations/GetWorkSpacesWithBookings'
import type { GetWorkSpaceSlotsQuery } from '@/data/graphql/generated/operations/GetWorkSpaceSlots'
import { createSandbox, type Sandbox } from './index'
import { control, signIn } from './testClient'

type Person = Awaited<ReturnType<typeof signIn>>

const DAY = '2031-05-07'

let sandbox: Sandbox
/**
 * Both are undefined until the first beforeEach has run, hence the exclamation marks where they
 * are used.
 */
let [elias, marta]: Person[] = []
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())
beforeEach(async () => {
  // Resetting has to come before signing in, so that the sessions belong to the fresh state.
  // Promise.all keeps the order of its input, so the employee becomes elias and the manager marta.
  await control(sandbox.url, 'POST', '/reset', { now: '2031-05-05T08:00:00Z' })
  ;[elias, marta] = await Promise.all(['employee', 'manager'].map(person => signIn(sandbox.url, person)))
})

const bookingsOf = async (person: Person) => {
  const { data } = await person.graphql(GetSpaceControlBookingsDocument)
  return (data as GetSpaceControlBookingsQuery).spaceControl?.bookings ?? []
}

const spacesOf = async (person: Person) => {
  const { data } = await person.graphql(GetWorkSpacesDocument)
  return (data as GetWorkSpacesQuery).spaceControl?.workSpaces ?? []
}

/** How much is left in each slot. */
const left = async (workSpaceId: number, date = DAY) => {
  const { data } = await elias!.graphql(GetWorkSpaceSlotsDocument, { workSpaceId, date })
  return (data as GetWorkSpaceSlotsQuery).spaceControl?.workSpaceSlots.map(slot => slot.currentCapacity)
}

/**
 * The id of this first entry doubles as the accessId that booking and moving ask for.
 */
const rightsOf = async (person: Person) => {
  const { data } = await person.graphql(GetBookingContextlessPermissionsDocument)
  return (data as GetBookingContextlessPermissionsQuery).spaceControl?.bookingContextlessPermissions[0]
}

const find = async (name: string) => {
  const id = (await spacesOf(elias!)).find(space => space.name === name)?.id
  // Fails at once with the name, instead of letting a missing space show up later as a puzzling
  // booking error.
  if (id === undefined) throw new Error(`There is no ${name}`)
  return id
}

/**
 * Takes one place in each of the slots for DAY. It doesn't throw when the booking is refused: the
 * reason is in what it returns.
 */
const book = async (person: Person, workSpaceId: number, slots: number[]) => {
  const accessId = (await rightsOf(person))?.id
  const variables = { accessId, workSpaceId, slots, date: DAY, capacity: 1 }
  const { data } = await person.graphql(BulkCreateSpacecontrolBookingDocument, variables)
  return data?.spaceControlMutations
}

test('a place is taken, moved and given back', async () => {
  const desk = await find('Standing desk')
  await book(elias!, desk, [5, 1, 2])
  // Slots count from 1, so 5, 1 and 2 empty the positions 0, 1 and 4. The order they were sent in
  // doesn't matter. Neighbours merge into one booking: slots 1 and 2 become 08:00 to 12:00, while
  // slot 5 stands alone from 16:00 to 18:00.
  expect(await left(desk)).toEqual([0, 0, 1, 1, 0])
  const mine = (await bookingsOf(elias!)).filter(({ date }) => date === DAY)
  expect(mine.map(({ startsAt, endsAt }) => [startsAt, endsAt])).toEqual([
    ['08:00', '12:00'],
    ['16:00', '18:00'],
  ])

  // Just the morning booking is moved and later cancelled; the one in slot 5 has to stay untouched
  // throughout.
  const ids = mine.slice(0, 1).map(({ id }) => id)
  const accessId = (await rightsOf(elias!))?.id
  const change = { ids, accessId, workSpaceId: desk, slots: [2, 3], date: DAY }
  await elias!.graphql(BulkUpdateSpaceControlBookingDocument, change)
  // Moving from slots 1 and 2 to 2 and 3 frees the first, keeps the second and takes the third.
  // The booking's own hold on slot 2 must not count against it, as that slot has a single place.
  expect(await left(desk)).toEqual([1, 0, 0, 1, 0])

  await elias!.graphql(BulkCancelSpacecontrolBookingDocument, { ids })
  // The same ids still work after the move. Slots 2 and 3 are free again, and slot 5 remains taken
  // by the other booking.
  expect(await left(desk)).toEqual([1, 1, 1, 1, 0])
})

test('of two who want the last place, one gets it', async () => {
  const booth = await find('Phone booth')
  const answers = await Promise.all([book(elias!, booth, [1]), book(marta!, booth, [1, 2])])
  // Either of the two may win, so the message is counted over both answers. Exactly one match is
  // expected: none would mean the place was given twice, two that nobody got it.
  expect(JSON.stringify(answers).match(/Somebody else has been faster/g)).toHaveLength(1)
  expect((await left(booth))?.[0]).toBe(0)
})

test('some may only give back, some may only look', async () => {
  const [hugo, zaida] = await Promise.all(['requests', 'onlooker'].map(key => signIn(sandbox.url, key)))
  const desk = await find('Standing desk')
  for (const person of [hugo!, zaida!])
    expect(JSON.stringify(await book(person, desk, [1]))).toContain('You may not book')

  // Tries to cancel all bookings of the person and counts what is left afterwards, since the count
  // shows the effect whether or not the mutation complains.
  const cancel = async (person: Person) => {
    const ids = (await bookingsOf(person)).map(({ id }) => id)
    await person.graphql(BulkCancelSpacecontrolBookingDocument, { ids })
    return (await bookingsOf(person)).length
  }
  // The first person's bookings are gone, the second's is still there: one may cancel without
  // being allowed to book, the other may do neither.
  expect([await cancel(hugo!), await cancel(zaida!)]).toEqual([0, 1])
})

test('spaces of a type that the app does not know are found among the others', async () => {
  expect((await spacesOf(elias!)).map(space => space.workSpaceTypeValue)).toContain('recording_studio')
  // The empty list of locations doesn't narrow the search; spaces are still found.
  const search = { date: DAY, locationIds: [], type: 'other' }
  const { data } = await elias!.graphql(GetWorkSpacesWithBookingsDocument, search)
  const found = (data as GetWorkSpacesWithBookingsQuery).spaceControl?.workSpaceWithBookingsConnection.nodes
  // A space whose own type is 'recording_studio' has to come up under 'other', or nobody could
  // find it by type in the app.
  expect(found?.map(space => space.workSpaceName)).toEqual(['Test kitchen', 'Recording studio'])
})
