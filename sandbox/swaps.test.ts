/*
 * Runs swaps of shifts from the request to the exchange against a sandbox served over HTTP. An
 * asker names two shifts, the colleague who holds the other one agrees, and then the manager does;
 * only that last approval moves anything. Tests read the outcome back through queries, by who
 * holds which shift id and by the status of the swap. One server lasts for the whole suite, so its
 * state and clock are reset before each test, and four people sign in anew.
 */
import {
  CreateSwapShiftDocument,
  DeleteSwapShiftDocument,
  ListInboxNotificationsDocument,
  SelectableSwapShiftsDocument,
  SwapShiftsDocument,
} from '@/data/graphql/generated'
import type { CreateSwapShiftMutation } from '@/data/graphql/generated/operations/CreateSwapShift'
import type { SelectableSwapShiftsQuery } from '@/data/graphql/generated/operations/SelectableSwapShifts'
import type { SwapShiftsQuery } from '@/data/graphql/generated/operations/SwapShifts'
import { createSandbox, type Sandbox } from './index'
import { control, decide, signIn } from './testClient'

type Person = Awaited<ReturnType<typeof signIn>>

let sandbox: Sandbox
let [elias, vera, hugo, marta]: Person[] = []
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())
beforeEach(async () => {
  // The clock starts on a Monday, two days before the first shifts that are swapped, so that
  // requests aren't too late.
  await control(sandbox.url, 'POST', '/reset', { now: '2031-05-05T08:00:00Z' })
  // The order decides who is who: 'qr' becomes vera, and 'manager' becomes marta, who has the last
  // word.
  const people = ['employee', 'qr', 'requests', 'manager'].map(person => signIn(sandbox.url, person))
  ;[elias, vera, hugo, marta] = await Promise.all(people)
})

const WEDNESDAY = '2031-05-07'
const THURSDAY = '2031-05-08'

/** Whose shifts somebody can ask for on a day, by their ids. */
async function shiftsOn(date: string, reader = marta) {
  // The default reader is looked up at each call, so it is the marta of the current test. First
  // names become the keys, so of two shifts with the same first name only the later would stay.
  const { data } = await reader!.graphql(SelectableSwapShiftsDocument, { startAt: date, endAt: date })
  const shifts = (data as SelectableSwapShiftsQuery).shiftManagement?.shifts ?? []
  return Object.fromEntries(shifts.map(({ id, access }) => [access?.fullName?.split(' ')[0], id]))
}

async function ask(asker: Person, currentShiftId?: number, requestedShiftId?: number) {
  const variables = { currentShiftId, requestedShiftId, reason: 'A wedding' }
  const { data } = await asker.graphql(CreateSwapShiftDocument, variables)
  const payload = (data as CreateSwapShiftMutation).shiftManagementMutations?.createShiftmanagementSwapShift
  return payload?.swapShift?.id
}

async function statusOf(asker: Person, id?: number) {
  const { data } = await asker.graphql(SwapShiftsDocument, { ids: [id] })
  return (data as SwapShiftsQuery).shiftManagement?.swapShiftsConnection.nodes[0]?.status
}

test('two agree, and the shifts have changed hands', async () => {
  const before = await shiftsOn(WEDNESDAY)
  const swap = await ask(elias!, before.Elías, before.Hugo)
  expect((await decide(hugo!, 'approve', 'Elías')).status).toBe(200)
  // The colleague's approval alone moves nothing.
  expect(await shiftsOn(WEDNESDAY)).toEqual(before)
  expect((await decide(marta!, 'approve', 'Elías')).status).toBe(200)
  // The shifts keep their ids and change their holders, so the two ids trade places while
  // everybody else's entry stays.
  expect(await shiftsOn(WEDNESDAY)).toEqual({ ...before, Elías: before.Hugo, Hugo: before.Elías })
  expect(await statusOf(elias!, swap)).toBe('approved')
})

test('a swap between two days leaves each of them free on the one given away, and both hear of it', async () => {
  const mine = (await shiftsOn(WEDNESDAY)).Elías
  const offered = await shiftsOn(THURSDAY, elias)
  // Elías has no shift of his own on Thursday, so taking Hugo's leaves him with one.
  expect(offered.Elías).toBeUndefined()
  await ask(elias!, mine, offered.Hugo)
  await decide(hugo!, 'approve', 'Elías')
  await decide(marta!, 'approve', 'Elías')

  for (const [person, free, busy] of [
    [elias!, WEDNESDAY, THURSDAY],
    [hugo!, THURSDAY, WEDNESDAY],
  ] as const) {
    const expected = async (date: string) =>
      (await person.get(`/attendance/schedule_distributions?date=${date}`)).body[0].estimated
    expect([await expected(free), await expected(busy)]).toEqual([0, 15 * 60])
    const { data } = await person.graphql(ListInboxNotificationsDocument, { perPage: 1 })
    expect(JSON.stringify(data)).toContain('Your shift was swapped')
  }
})

test('only who has asked can call it off', async () => {
  const { Elías, Hugo } = await shiftsOn(WEDNESDAY)
  const swap = await ask(elias!, Elías, Hugo)
  // A refusal comes back inside the data as a message, so the whole answer is searched as text.
  const cancel = async (person: Person) =>
    JSON.stringify((await person.graphql(DeleteSwapShiftDocument, { id: swap })).data)
  expect(await cancel(hugo!)).toContain('Only who has asked')
  expect(await statusOf(elias!, swap)).toBe('pending')
  expect(await cancel(elias!)).not.toContain('message')
  expect(await statusOf(elias!, swap)).toBe('cancelled')
})

test('who agrees too late exchanges nothing', async () => {
  const before = await shiftsOn(WEDNESDAY)
  const swap = await ask(elias!, before.Elías, before.Hugo)
  const rival = await ask(vera!, before.Vera, before.Hugo)
  // Both requests want the same shift of Hugo's. He can agree to both, since it stays his until
  // the manager decides.
  for (const asker of ['Elías', 'Vera']) await decide(hugo!, 'approve', asker)
  expect((await decide(marta!, 'approve', 'Vera')).status).toBe(200)
  const after = await shiftsOn(WEDNESDAY)

  expect((await decide(marta!, 'approve', 'Elías')).status).toBe(422) // Hugo no longer has that shift
  expect([await statusOf(elias!, swap), await statusOf(vera!, rival)]).toEqual(['expired', 'approved'])

  // Asked with the ids held after Vera's swap, this request is valid at first, and only the clock
  // can make it fail.
  await ask(elias!, after.Elías, after.Hugo)
  await decide(hugo!, 'approve', 'Elías')
  await control(sandbox.url, 'POST', '/clock', { now: '2031-05-07T23:00:00Z' })
  expect((await decide(marta!, 'approve', 'Elías')).status).toBe(422)
  expect(await shiftsOn(WEDNESDAY)).toEqual(after)
})
