/*
 * Tests what saving a chosen project sends to the platform. A real Apollo client runs over a link
 * that notes each change as a short text and answers as the test decides. Each save renders the
 * hook in a form of its own, and the tests then compare the noted changes, or look for the toast.
 * Navigation parameters and the availability of subprojects are mocked.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook, screen, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { type Observable, of, Subject } from 'rxjs'

import { resetAllSingletonCollections } from '@/core/state'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { type Choice, useSaveProjectTimeRecord } from './'
import type { ProjectTimeRecord } from './useGetProjectTimeRecords'

let mockHasSubprojects = true
beforeEach(() => (mockHasSubprojects = true))
afterEach(resetAllSingletonCollections)
// Reads the variable at each call, so a test can switch subprojects off before it renders. Jest
// lets a hoisted factory refer to it because its name starts with "mock".
jest.mock('./availability', () => ({ useSubprojectsFeatureAvailability: () => mockHasSubprojects }))
jest.mock('@/core/navigation/useSetParams', () => ({ useSetParams: () => jest.fn() }))

const booked: ProjectTimeRecord = {
  __typename: 'ProjectManagementTimeRecord',
  id: 9,
  attendanceShiftId: 1,
  projectWorker: { id: 7, imputableProject: { id: 70, name: 'Bread' } },
  subproject: { id: 3, name: 'Recipe' },
}

/**
 * The answer is picked by the change's text, so a test can hold back one request and let the
 * others through.
 */
const withClient = (answer: (change: string) => Observable<object>) => {
  const changes: string[] = []
  const link = new ApolloLink(({ operationName = '', variables }) => {
    // A dash stands for a variable that wasn't sent. Null isn't replaced by the default and shows
    // as "null", which keeps "no part" apart from "not named".
    const { projectWorkerId = '-', subprojectId = '-' } = variables
    const change = `${operationName.replace('ProjectTimeRecord', '')} ${projectWorkerId} ${subprojectId}`
    // Queries are answered but not noted, so the expected lists hold mutations only.
    if (!operationName.startsWith('Get')) changes.push(change)
    return answer(change)
  })
  const client = new ApolloClient({ link, cache: new InMemoryCache() })
  const wrapper = ({ children }: PropsWithChildren) => (
    <ApolloProvider client={client}>
      <ToastProvider>{children}</ToastProvider>
    </ApolloProvider>
  )
  /** Saves a choice for shift 1, in a form that knows this booking. */
  const save = async (record: ProjectTimeRecord | undefined, [project, subproject]: [Choice?, Choice?]) => {
    // Two saves on one client come from two separate forms, so a later one can't learn of the
    // earlier through the hook's own state.
    const form = await renderHook(() => useSaveProjectTimeRecord(project, subproject, record), { wrapper })
    await act(async () => form.result.current.saveProjectTimeRecord(1))
  }
  return { changes, save }
}

/** What the platform is asked to change when a choice is saved. */
async function save(...choice: Parameters<ReturnType<typeof withClient>['save']>) {
  // An answer without a payload will do here, because a change is noted when it is sent, before
  // anything comes back.
  const platform = withClient(() => of({ data: { projectManagementMutations: null } }))
  await platform.save(...choice)
  return platform.changes
}

// Undefined means that the picker wasn't opened, null that "None" was picked. With '4' as the only
// choice, the project comes from the booking, hence "Update 7 4".
test.each([
  ['a free shift, untouched', undefined, [], []],
  ['a free shift, "None"', undefined, [null], []],
  ['a free shift, a project and its part', undefined, ['8', '4'], ['Create 8 4']],
  ['a booked shift, untouched', booked, [], ['Update 7 3']], // the platform drops a part that isn't named
  ['a booked shift, another part', booked, [undefined, '4'], ['Update 7 4']],
  ['a booked shift, no part', booked, [undefined, null], ['Update 7 null']],
  ['a booked shift, another project', booked, ['8', null], ['Update 8 null']],
  ['a booked shift, "None"', booked, [null, null], ['Delete - -']],
] as const)('%s', async (_case, record, choice, expected) => {
  expect(await save(record, [...choice])).toEqual(expected)
})

test('a company without parts of projects sends none', async () => {
  mockHasSubprojects = false
  // The part '4' was chosen all the same, but the hook leaves it undefined, hence the dash.
  expect(await save(undefined, ['8', '4'])).toEqual(['Create 8 -'])
})

test('a booking that failed is told, although nobody waits for it', async () => {
  // The answer carries no payload, which counts as a failure. The save hands back no promise, so
  // the toast is where it shows.
  await save(booked, ['8'])
  await waitFor(() => expect(screen.getByText(/is not saved yet/)).toBeOnTheScreen())
})

test.each([
  ['a first booking', undefined, 'Create 8 null', 'createProjectmanagementTimeRecord'],
  ['another project', booked, 'Update 8 null', 'updateProjectWorkerProjectmanagementTimeRecord'],
] as const)('%s that is still on its way is not what stays in the end', async (_, known, first, field) => {
  // Stays silent until the test emits, which keeps the first change on its way for as long as
  // needed.
  const answer = new Subject<object>()
  const payload = { __typename: 'Payload', errors: [], timeRecord: { ...booked, projectWorker: null } }
  const data = { projectManagementMutations: { __typename: 'Mutations', [field]: payload } }
  const others = { data: { projectManagement: null, projectManagementMutations: null } }
  const { changes, save } = withClient(change => (change === first ? answer : of(others)))
  await save(known, ['8', null])
  await save(known, [null, null])
  // The second choice is made by now but must not be sent: a delete that overtook the first change
  // could leave the shift on project 8.
  expect(changes).toEqual([first])
  await act(async () => {
    answer.next({ data })
    answer.complete()
  })
  // In the first case the form knew of no booking, so the id to delete can only come from the
  // answer to the create.
  await waitFor(() => expect(changes).toEqual([first, 'Delete - -']))
})
