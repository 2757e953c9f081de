/*
 * Tests saving and taking back edit requests against a small platform that lives in memory.
 * `keepRequests` puts it behind the shared GraphQL client and lets a test make it refuse, lose or
 * conceal things; `open` renders the hook on top and returns ways to fill, save and take back
 * drafts. Most tests then compare `platform.requests`, which is what a manager would see, with
 * what the forms were told. The switches on `platform` are read at each call, so a test may turn
 * them between two saves.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { of, throwError } from 'rxjs'

import { resetAllSingletonCollections } from '@/core/state'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { EditRequestModel, useEditRequestMutations, useFetchEditTimesheetRequest } from './'
import type { EditRequestAttributes } from './EditRequestModel'

jest.mock('@/core/analytics')

// Ids start at 1 again in each test, so a request left in the store would be taken for the next
// test's own.
afterEach(resetAllSingletonCollections)

const wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

type Request = Partial<EditRequestAttributes>

const [TODAY, TOMORROW] = ['2026-05-21', '2026-05-22']
/**
 * Ends after midnight, at 01:00. A beginning moved to 00:10 therefore falls on the next date,
 * which is why `later` carries a date as well.
 */
const evening: Request = {
  approved: null,
  attendanceShiftId: 5,
  clockIn: '19:00',
  clockOut: '01:00',
  date: TODAY,
  employeeId: 1,
  locationType: 'office',
  observations: null,
  reason: '',
  requestType: 'update_shift',
  timeSettingsBreakConfigurationId: null,
  workable: true,
}
const newEvening: Request = { ...evening, attendanceShiftId: null, requestType: 'create_shift' }

/** What waits for a manager. Nobody may begin at eight. */
function keepRequests(...known: Request[]) {
  // Copies, because an update writes into the request it finds and would otherwise change
  // `evening` for the tests that follow. The first known request gets id 1, which the forms rely
  // on.
  const requests = known.map((request, index) => ({ ...request, id: index + 1 }))
  let lastId = requests.length
  let losesNext = false
  const refuse = (message: string) => ({ errors: [{ __typename: 'SimpleError', type: 'x', message }] })
  const payloads = {
    CreateAttendanceEditTimesheetRequest(wish: Request) {
      if (wish.clockIn === '08:00') {
        losesNext = platform.losesNextAfterRefusal
        return refuse('Overlaps')
      }
      // A break is sent without a place, so `locationType` must be null here unless the wish
      // brings one; `evening` alone would make it 'office'.
      const editTimesheetRequest = { ...evening, locationType: null, ...wish, id: ++lastId }
      requests.push(editTimesheetRequest)
      return { editTimesheetRequest }
    },
    UpdateEditTimesheetRequest({ id, ...changes }: Request) {
      // A request that was decided can't be changed any more. The answer is then empty, without a
      // message, unlike the refusal of a new request.
      const request = requests.find(each => each.id === id && each.approved === null)
      if (!request || changes.clockIn === '08:00') return {}
      // Null leaves the earlier value as it is. To clear a note the caller has to send an empty
      // string, as `update` does.
      const given = Object.entries(changes).filter(([, value]) => value !== null && value !== undefined)
      return { editTimesheetRequest: Object.assign(request, Object.fromEntries(given)) }
    },
    DeleteEditTimesheetRequest({ id }: Request) {
      const place = requests.findIndex(request => request.id === id)
      if (place < 0) return refuse('No such request')
      const [editTimesheetRequest] = requests.splice(place, 1)
      return { editTimesheetRequest }
    },
  }
  const fields = {
    CreateAttendanceEditTimesheetRequest: 'createAttendanceEditTimesheetRequest',
    UpdateEditTimesheetRequest: 'updateAttendanceEditTimesheetRequest',
    DeleteEditTimesheetRequest: 'deleteAttendanceEditTimesheetRequest',
  }
  const isChange = (name = ''): name is keyof typeof payloads => name in payloads
  const platform = {
    requests,
    /** It does what it is asked, and breaks down over that answer and all that follow. */
    breaksDownOver: '',
    isDown: false,
    /** The first change after a refused request is lost. */
    losesNextAfterRefusal: false,
    /** What it doesn't tell when it makes a request. */
    conceals: undefined as 'that it makes none' | 'what it makes' | undefined,
  }

  const answer = (name: string | undefined, variables: Request) => {
    const __typename = 'Answer'
    // Whatever isn't one of the three changes is answered as the list, with every request and
    // regardless of the variables.
    if (!isChange(name)) {
      const nodes = requests.map(request => ({ __typename: 'AttendanceEditTimesheetRequest', ...request }))
      return { attendance: { __typename, editTimesheetRequestsConnection: { __typename, nodes } } }
    }
    // The two ways to conceal differ in what happens: in the first the change isn't carried out at
    // all, in the second it is, and just the answer lacks the request.
    const made = platform.conceals === 'that it makes none' ? {} : payloads[name](variables)
    const payload = { __typename, editTimesheetRequest: null, errors: [], ...made }
    if (platform.conceals) payload.editTimesheetRequest = null
    return { attendanceMutations: { __typename, [fields[name]]: payload } }
  }
  graphqlClient.setLink(
    new ApolloLink(({ operationName, variables }) => {
      // Lost before `answer` is called, so this change never takes place, in contrast to a
      // breakdown.
      if (losesNext && isChange(operationName)) {
        losesNext = false
        return throwError(() => Object.assign(new Error('Nobody there'), { statusCode: 502 }))
      }
      // The change has to be made before the breakdown is looked at: that leaves a request which
      // the form never heard of. `isDown` then stays set, so looking for it fails too until the
      // test resets it.
      const data = answer(operationName, variables)
      platform.isDown ||= operationName === platform.breaksDownOver
      if (platform.isDown) return throwError(() => Object.assign(new Error('Broken'), { statusCode: 500 }))
      return of({ data })
    }),
  )
  return platform
}

async function open(...known: Request[]) {
  const platform = keepRequests(...known)
  const useScreen = () => {
    useFetchEditTimesheetRequest({ employeeIds: [1] }) // a list lies below each form
    return useEditRequestMutations()
  }
  const { result } = await renderHook(useScreen, { wrapper })
  /** A form of an entry or, where that has an id, of its request. */
  const fill = (request: Request, changes: Request) => {
    // The request goes in first and the changes after it, so that just the latter count as
    // touched.
    const draft = new EditRequestModel(request)
    draft.set(changes)
    return draft
  }
  return {
    platform,
    fill,
    // The saves start together, before any has ended; their order comes from the queue in the code
    // under test.
    save: (...drafts: EditRequestModel[]) =>
      act(() => Promise.all(drafts.map(draft => result.current.saveEditRequest(draft)))),
    takeBack: (draft: EditRequestModel) => act(() => result.current.deleteEditRequest(draft)),
  }
}

const earlier = { clockIn: '18:30' }
const later = { clockIn: '00:10', date: TOMORROW }
const note = { observations: 'The oven' }
const deletion = { requestType: 'delete_shift' } as const

// Take the beginning after midnight and the note. The new date can't be given by an update, so
// request 1 is deleted and request 2 made. The second form still has id 1, finds request 2 by the
// times last known, and adds its note there instead of bringing back 19:00.
test.each<[string, known: Request[], first: [Request, Request], second: [Request, Request], left: Request[]]>(
  [
    ['two changes of an entry', [], [evening, earlier], [evening, note], [{ ...earlier, ...note }]],
    ['the same change twice', [], [evening, earlier], [evening, earlier], [earlier]],
    [
      'two changes of a request',
      [evening],
      [{ ...evening, id: 1 }, { clockOut: '00:45' }],
      [{ ...evening, id: 1 }, note],
      [{ clockOut: '00:45', ...note }],
    ],
    [
      'a beginning after midnight, and a note',
      [evening],
      [{ ...evening, id: 1 }, later],
      [{ ...evening, id: 1 }, note],
      [{ ...later, ...note }],
    ],
    [
      'the same for a new entry',
      [newEvening],
      [{ ...newEvening, id: 1 }, later],
      [{ ...newEvening, id: 1 }, note],
      [{ ...later, ...note }],
    ],
    [
      'a beginning after midnight, and one before',
      [],
      [evening, later],
      [evening, earlier],
      [{ ...earlier, date: TODAY }],
    ],
    ['a change and a deletion', [], [evening, earlier], [evening, deletion], [deletion]],
    ['a deletion and a change', [], [evening, deletion], [evening, earlier], [{ ...evening, ...earlier }]],
    ['the same new entry twice', [], [newEvening, earlier], [newEvening, earlier], [earlier]],
    ['two new entries', [], [newEvening, earlier], [newEvening, later], [earlier, later]],
  ],
)('%s, sent at once, leave what was touched in both', async (_, known, first, second, left) => {
  const { platform, fill, save } = await open(...known)
  expect(await save(fill(...first), fill(...second))).toEqual([true, true])
  // The length of the list is compared too, so a request left over or made twice fails the test.
  expect(platform.requests).toEqual(left.map(request => expect.objectContaining(request)))
})

const aBreak = { workable: false, locationType: null, timeSettingsBreakConfigurationId: 3 }
const work = { workable: true, locationType: 'office', timeSettingsBreakConfigurationId: null } as const

test.each<[string, sent: Request, corrected: Request, left: Request]>([
  ['another time', earlier, { clockIn: '18:45' }, { clockIn: '18:45' }],
  ['the evening instead of the night', later, { clockIn: '19:00', date: TODAY }, evening],
  ['no note', { ...earlier, ...note }, { observations: null }, { ...earlier, observations: '' }],
  ['a break instead of work', earlier, aBreak, { ...earlier, ...aBreak }],
  ['work instead of a break', aBreak, work, evening],
])('%s takes the place of what was sent unheard', async (_, sent, corrected, left) => {
  // Once for an entry that exists, found again by its `attendanceShiftId`, and once for a new one,
  // which can be found by its times alone.
  for (const entry of [evening, newEvening]) {
    const { platform, fill, save } = await open()
    const draft = fill(entry, sent)
    // The request is made, but neither that answer nor the look for it afterwards gets through, so
    // the save ends with false.
    platform.breaksDownOver = 'CreateAttendanceEditTimesheetRequest'
    expect(await save(draft)).toEqual([false])
    Object.assign(platform, { breaksDownOver: '', isDown: false })
    draft.set(corrected)
    expect(await save(draft)).toEqual([true])
    // `left` may be built on `evening`, so these two are taken from the entry at hand.
    const { attendanceShiftId, requestType } = entry
    expect(platform.requests).toEqual([expect.objectContaining({ ...left, attendanceShiftId, requestType })])
  }
})

test('a request gives way only to one that the platform takes, and each further press counts', async () => {
  const { platform, fill, save, takeBack } = await open(newEvening)
  // The new date calls for a replacement: request 1 is deleted, the one at 08:00 is refused, and
  // the first attempt to restore the old one is lost. It takes a second attempt for 19:00 to stand
  // again, now under id 2.
  platform.losesNextAfterRefusal = true
  const draft = fill({ ...newEvening, id: 1 }, { clockIn: '08:00', date: TOMORROW })
  expect(await save(draft)).toEqual([false])
  expect(screen.getByText('Overlaps')).toBeOnTheScreen()
  expect(platform.requests).toMatchObject([{ clockIn: '19:00', date: TODAY }])

  draft.set(later)
  expect(await save(draft)).toEqual([true])
  expect(platform.requests).toMatchObject([later])
  // It has gone from under that id, and once more since: that is all that somebody wants who takes it back.
  expect([await takeBack(draft), await takeBack(draft)]).toEqual([true, true])
  expect(platform.requests).toEqual([])
})

test('a request that another form has replaced meanwhile stays known, also after a refusal', async () => {
  const { platform, fill, save } = await open(newEvening)
  // The first form turns the work into a break, which puts request 2 in the place of request 1.
  // The second form says 08:00 itself, so its own times wouldn't lead there; those last known
  // under id 1 do.
  const [one, other] = [aBreak, { clockIn: '08:00' }].map(wish => fill({ ...newEvening, id: 1 }, wish))
  expect(await save(one!, other!)).toEqual([true, false])
  other!.set(earlier)
  expect(await save(other!)).toEqual([true])
  expect(platform.requests).toEqual([expect.objectContaining({ ...aBreak, ...earlier })])
})

test('a request counts as made only where it is there, whatever the answer lacks', async () => {
  const { platform, fill, save } = await open()
  platform.conceals = 'that it makes none'
  expect(await save(fill(evening, earlier))).toEqual([false])
  platform.conceals = 'what it makes'
  // The answer looks the same as before, so this success can come only from finding the request in
  // the list.
  expect(await save(fill(evening, earlier))).toEqual([true])
  expect(platform.requests).toMatchObject([earlier])
})

test.each(['save', 'takeBack'] as const)(
  'what was decided meanwhile shows so after one error: %s',
  async way => {
    const { platform, fill, ...actions } = await open(evening)
    const draft = fill({ ...evening, id: 1 }, earlier)
    // Decided behind the form's back: the draft still takes it for pending.
    Object.assign(platform.requests[0] ?? {}, { approved: true })
    // `save` gives a list and `takeBack` a single value; `flat` makes them alike.
    expect([await actions[way](draft)].flat()).toEqual([false])
    expect(screen.getByText('An error has occurred')).toBeOnTheScreen()
    // The draft has taken over the decided request and dropped its own 18:30. `getByText` above
    // also fails if the error is shown twice.
    expect([draft.isApproved, draft.hasChanges(), draft.get('clockIn')]).toEqual([true, false, '19:00'])
  },
)
