/*
 * Checks the calendar that a sandbox serves around one fixed day, 20 May 2026. One sandbox is
 * started for all the tests and reset once to that day, so the tests share its seeds and only read
 * from them. Each signs in as a person, sends one of the app's own GraphQL documents and compares
 * the answer with known numbers.
 */
import { BottomSheetLeavesDocument, CalendarDocument, DayCalendarDocument } from '@/data/graphql/generated'
import type { BottomSheetLeavesQuery } from '@/data/graphql/generated/operations/BottomSheetLeaves'
import type { CalendarQuery } from '@/data/graphql/generated/operations/Calendar'
import type { DayCalendarQuery } from '@/data/graphql/generated/operations/DayCalendar'
import { createSandbox, type Sandbox } from './index'
import { signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  // The expectations below name fixed dates, so the sandbox must not run on the real day. This
  // moment is noon at the `+02:00` that `dayOf` uses.
  sandbox.reset(new Date('2026-05-20T10:00:00Z'))
})
afterAll(() => sandbox.close())

/** As the app asks: with moments where the platform wants dates. */
const dayOf = (date: string) => ({ from: `${date}T00:00:00.000+02:00`, to: `${date}T23:59:59.999+02:00` })

async function readDay(person: string, date: string) {
  const { graphql } = await signIn(sandbox.url, person)
  const { data } = await graphql(DayCalendarDocument, dayOf(date))
  return (data as DayCalendarQuery).calendar!
}

test('today is full, last week had a day with one birthday and a day with nothing', async () => {
  const count = async (date: string) => {
    const { companyEvents, dueTasks, leaves, birthdays, newJoiners, workiversaries } = await readDay(
      'newcomer',
      date,
    )
    const summaries = [dueTasks, leaves, birthdays, newJoiners, workiversaries]
    // The numbers follow the order of `summaries`, with company events last: `[0, 0, 1, 0, 0, 0]`
    // is a day with one birthday and nothing else.
    return [...summaries.map(({ totalCount }) => totalCount), companyEvents.nodes.length]
  }
  expect(await count('2026-05-20')).toEqual([4, 5, 3, 2, 3, 3])
  expect(await count('2026-05-08')).toEqual([0, 0, 1, 0, 0, 0])
  expect(await count('2026-05-10')).toEqual([0, 0, 0, 0, 0, 0])
})

test('anniversaries come with one year, with several and uncounted', async () => {
  const { workiversaries } = await readDay('newcomer', '2026-05-20')
  // The order of the nodes counts too. `null` is a post without a count; a missing post would give
  // `undefined`, which `toEqual` doesn't accept for `null`.
  expect(workiversaries.nodes.map(({ post }) => post?.workiversaryCount)).toEqual([3, 1, null])
})

test('colleagues see who is away with leave, and not always why', async () => {
  const typesFor = async (person: string) => {
    const { graphql } = await signIn(sandbox.url, person)
    const { data } = await graphql(BottomSheetLeavesDocument, dayOf('2026-05-20'))
    const { nodes } = (data as BottomSheetLeavesQuery).calendar!.calendarEventsConnection
    return nodes.map(({ leave }) => leave?.leaveType?.identifier)
  }
  const [seenByColleague, seenByManager] = [await typesFor('newcomer'), await typesFor('manager')]
  expect(seenByManager).toHaveLength(5) // the sixth is still asked for
  expect(seenByManager).toContain('sick')
  // The colleague must get the same leaves in the same order, and only the type of the sick one is
  // withheld.
  expect(seenByColleague).toEqual(seenByManager.map(type => (type === 'sick' ? undefined : type)))
})

test('next year’s first shifts are planned', async () => {
  const { graphql } = await signIn(sandbox.url, 'newcomer')
  const { data } = await graphql(CalendarDocument, { from: '2027-01-01', to: '2027-12-31' })
  const { shifts } = (data as CalendarQuery).calendar!
  expect(shifts.map(({ shiftManagement }) => shiftManagement?.startAt?.slice(0, 10))).toEqual([
    '2027-04-02',
    '2027-04-03',
    '2027-04-04',
  ])
})

test('nobody has written yet about a birthday that is still to come', async () => {
  const { birthdays } = await readDay('newcomer', '2026-05-21')
  // The birthday itself has to be listed: an empty list would fail as well.
  expect(birthdays.nodes.map(({ post }) => post)).toEqual([null])
})
