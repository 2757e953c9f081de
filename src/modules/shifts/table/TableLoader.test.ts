/*
 * Runs the table's loader against the real Apollo client and store, with a link that records each
 * operation instead of sending it. A test picks a recorded question, answers or fails it in
 * whatever order it likes, lets the promises settle and then looks at the store and the loader's
 * flags. That makes late answers, lost connections and cached weeks repeatable. Each test begins
 * with an empty cache, a new store and a started loader, which is stopped afterwards.
 */
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'

import { ApolloLink, Observable } from '@apollo/client'
import { DateTime } from 'luxon'

import { graphqlClient } from '@/data/graphql'
import { plannedShift } from '@/data/stores/testing/plannedShift'

import { markSwap, unmarkSwap } from '../records/swapMarks'
import { ShiftsCalendarStore } from './ShiftsCalendarStore'
import { MAX_ITEMS_PER_PAGE, TableLoader } from './TableLoader'

/**
 * One operation that reached the link, held open until the test calls `answer` or `fail`.
 */
interface Asked {
  operation: string | undefined
  variables: Record<string, unknown>
  answer: (data: Record<string, unknown>) => void
  fail: () => void
}

let asked: Asked[]
let stop: () => void
let store: ShiftsCalendarStore
let loader: TableLoader

const rowsNamed = (...names: string[]) => rowsOf(names.map(name => [name, []]))
const rowsOf = (people: [name: string, shifts: object[]][]) => ({
  shiftManagement: {
    __typename: 'shiftManagement',
    employeesPermissionsConnection: {
      __typename: 'ShiftManagementEmployeesPermissionsConnection',
      nodes: people.map(([fullName, shifts]) => {
        // Derived from the name, so a person has the same id in every answer, and the cache, which
        // identifies objects by __typename and id, sees one person. "Bo" gives (7 * 31 + 66) * 31
        // + 111 = 8884.
        const id = [...fullName].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7)
        return {
          __typename: 'ShiftManagementEmployeesPermission',
          id,
          access: { __typename: 'ApiCoreAccess', id, avatar: null, fullName },
          permissions: null,
          location: null,
          leaves: [],
          planningVersions: [],
          restDays: [],
          shifts,
        }
      }),
    },
  },
})
const stats = {
  shiftManagement: {
    __typename: 'shiftManagement',
    statsConnection: { __typename: 'ShiftManagementStatsConnection', nodes: [] },
  },
}
/**
 * A page with as many rows as were asked for is what makes the loader expect another; a shorter
 * one ends the list.
 */
const fullPage = Array.from({ length: MAX_ITEMS_PER_PAGE }, (_, index) => `Person ${index}`)

const find = (operation: string) => asked.filter(question => question.operation === operation)
const lastRows = () => find('ShiftsRows').at(-1)
const shown = () => store.data.map(({ employeeName }) => employeeName)
/**
 * A timeout of zero fires after the promise callbacks already queued, so an answer has made its
 * way to the store. It needs real timers.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0))

beforeEach(async () => {
  asked = []
  // The client is shared by all tests, so rows cached by one would otherwise show up at once in
  // the next.
  await graphqlClient.clearStore()
  graphqlClient.setLink(
    new ApolloLink(
      ({ operationName: operation, variables }) =>
        new Observable(observer => {
          asked.push({
            operation,
            variables,
            answer: data => {
              observer.next({ data })
              observer.complete()
            },
            fail: () => observer.error(new Error('No connection')),
          })
        }),
    ),
  )
  store = new ShiftsCalendarStore()
  loader = new TableLoader(store)
  stop = loader.start()
  // The list of employees is failed at the start, which leaves the tests with the rows and
  // statistics alone and shows that the table does without it.
  find('ListShiftEmployees')[0]?.fail()
  await settle()
})
afterEach(() => stop())

test('rows wait for the statistics, and a week that was left has none to give', async () => {
  const thisWeek = lastRows()
  thisWeek?.answer(rowsNamed('Ada'))
  await settle()
  expect([shown(), loader.isLoading]).toEqual([[], true])
  find('Stats')[0]?.answer(stats)
  await settle()
  expect([shown(), loader.isLoading]).toEqual([['Ada'], false])

  store.goToNextWeek()
  expect([shown(), loader.isLoading]).toEqual([[], true])
  const nextWeek = lastRows()
  store.goToNextWeek()
  // Questions that were answered before are in here too; a completed Observable ignores further
  // values.
  find('Stats').forEach(question => question.answer(stats))
  lastRows()?.answer(rowsNamed('Cleo'))
  // Answered after the week on screen, so Bo would replace Cleo if the loader still listened to
  // the week that was left.
  nextWeek?.answer(rowsNamed('Bo'))
  await settle()
  expect(shown()).toEqual(['Cleo'])

  // What was seen once shows at once, until the server knows better.
  store.goToPrevWeek()
  // Two steps back lead to the first week, where Ada comes from the cache without loading, while a
  // new question still goes out and brings Dario.
  store.goToPrevWeek()
  expect([shown(), loader.isLoading]).toEqual([['Ada'], false])
  lastRows()?.answer(rowsNamed('Ada', 'Dario'))
  await settle()
  expect(shown()).toEqual(['Ada', 'Dario'])
})

test('a week that was left takes its rows with it, although the cache keeps its answer', async () => {
  find('Stats')[0]?.answer(stats)
  const left: WeakRef<object>[] = []
  for (const name of ['Ada', 'Bo', 'Cleo']) {
    lastRows()?.answer(rowsNamed(name))
    find('Stats').at(-1)?.answer(stats)
    await settle()
    expect(shown()).toEqual([name])
    // Weak references to the row models, so the test doesn't itself keep alive what it expects to
    // be collected.
    left.push(...store.dataShiftsRows.map(row => new WeakRef(row)))
    store.goToNextWeek()
  }
  // A fourth week takes the place of Cleo's, so none of the three rows noted above is on screen
  // when memory is collected.
  lastRows()?.answer(rowsNamed('Dario'))
  find('Stats').at(-1)?.answer(stats)
  await settle()
  setFlagsFromString('--expose-gc')
  // The flag adds `gc` only to contexts created after it was set, so the function is fetched from
  // a new one.
  runInNewContext('gc')()
  expect(left.filter(row => row.deref())).toHaveLength(0)
})

test('a further page that fails can be asked for again, and one of another search comes too late', async () => {
  find('Stats')[0]?.answer(stats)
  lastRows()?.answer(rowsNamed(...fullPage))
  await settle()
  expect(loader.hasMorePages).toBe(true)

  loader.loadNextPage()
  // The second call comes while page 2 is under way and must not ask again, hence the pages 1 and
  // 2 below.
  loader.loadNextPage()
  expect(find('ShiftsRows').map(({ variables }) => variables.page)).toEqual([1, 2])
  lastRows()?.fail()
  await settle()
  // The first page survives the failure, and showMore is on although nothing was scrolled here.
  expect([shown(), loader.isLoadingMore, store.showMore]).toEqual([fullPage, false, true])

  loader.loadNextPage()
  const secondPage = lastRows()
  expect(secondPage?.variables).toMatchObject({ page: 2, search: '' })
  store.setSearch('eva')
  expect(lastRows()?.variables).toMatchObject({ page: 1, search: 'eva' })
  // Belongs to the empty search and would be added to the rows for "eva" if it were still awaited.
  secondPage?.answer(rowsNamed('Too late'))
  lastRows()?.answer(rowsNamed('Eva'))
  await settle()
  expect([shown(), loader.isLoadingMore, loader.hasMorePages]).toEqual([['Eva'], false, false])
})

test('nothing to be had is no empty table, and the next try fills it', async () => {
  find('Stats')[0]?.fail()
  lastRows()?.fail()
  await settle()
  expect([loader.hasFailed, loader.isLoading]).toEqual([true, false])

  loader.refresh()
  // A new try clears the failure at once, before any answer, so the table goes back to loading.
  expect([loader.hasFailed, loader.isLoading]).toEqual([false, true])
  find('Stats').at(-1)?.answer(stats)
  lastRows()?.answer(rowsNamed('Ada'))
  await settle()
  expect(shown()).toEqual(['Ada'])
})

test('a request to swap is seen on both shifts, once, until it is over', async () => {
  const shift = (id: number) => plannedShift('2031-05-05T04:00:00Z', '2031-05-05T12:00:00Z', { id })
  const [currentShiftId, requestedShiftId] = [11, 12]
  find('Stats')[0]?.answer(stats)
  lastRows()?.answer(
    rowsOf([
      ['Ada', [shift(currentShiftId)]],
      ['Bo', [shift(requestedShiftId)]],
    ]),
  )
  const countMarks = async () => {
    await settle()
    // Read from the store anew on each count, so rows that were replaced by marked ones are seen.
    // The rows keep the order of the answer: Ada, who asks, then Bo, who is asked.
    const [mine, theirs] = store.dataShiftsRows.map(({ shifts }) => shifts.models[0])
    return [mine?.pendingSwapShifts.length, theirs?.pendingSwapShiftsRequests.length]
  }
  const swap = { id: 90, status: 'pending' }
  expect(await countMarks()).toEqual([0, 0])
  markSwap(swap, { currentShiftId, requestedShiftId })
  markSwap(swap, { currentShiftId, requestedShiftId }) // found again, after its answer was lost
  expect(await countMarks()).toEqual([1, 1])
  // The same id with a status other than pending takes the mark from both shifts.
  unmarkSwap({ ...swap, status: 'cancelled' })
  expect(await countMarks()).toEqual([0, 0])
})

test('a table left on the current week stands on the new one after the weekend, any other stays', () => {
  const startOf = (date: string) => DateTime.fromISO(date).startOf('week').toISODate()
  jest.useFakeTimers({ now: new Date('2026-03-27T12:00:00') })
  const [current, left] = [new ShiftsCalendarStore(), new ShiftsCalendarStore()]
  // Friday 27 March lies in the week from Monday the 23rd. `current` stands there and moves on to
  // the 30th; `left` goes back to the 16th and must stay.
  left.goToPrevWeek()
  jest.setSystemTime(new Date('2026-03-30T08:00:00'))
  current.renewNow()
  left.renewNow()
  // Each store keeps its own `now`, so the checks below still see 30 March as today. Later tests
  // need the real clock for settle.
  jest.useRealTimers()
  expect([current.from.toISODate(), left.from.toISODate()]).toEqual([
    startOf('2026-03-30'),
    startOf('2026-03-16'),
  ])
  expect(current.days.filter(({ isToday }) => isToday).map(({ day }) => day.toISODate())).toEqual([
    '2026-03-30',
  ])
})
