/*
 * Renders the hook over a scripted network link and checks two things after one change: what the
 * client's cache holds and which toast is on screen. `send` seeds the cache, sends the change and
 * reads file list, task and reopening requests back; the tables supply the change, the scripted
 * answer and the expected result. The client is shared by all cases, so each run has to seed it
 * anew before the link is set and the hook rendered.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { type Observable, of, throwError } from 'rxjs'

import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BaseTaskFragmentDoc } from '@/data/graphql/generated/fragments/BaseTask'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import { accessStore } from '@/data/stores/people'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { useBulkUploadTaskDocuments } from './useBulkUploadTaskDocuments'

const TASK = 7
const UPLOADED = 'Document uploaded successfully'
const FAILED = 'An error has occurred'

/**
 * The time lies three minutes back, so that even a file just uploaded looks older than the request
 * that brought it. In the last test such a file must count all the same.
 */
const file = (id: number) => ({
  __typename: 'TasksUploadDocumentTaskFile' as const,
  id,
  taskId: TASK,
  filename: `${id}.png`,
  contentType: 'image/png',
  path: `/files/${id}`,
  createdAt: new Date(Date.now() - 180_000).toISOString(), // the phone's clock is ahead
})
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }
/**
 * An empty list is an accepted change that leaves no file, as when file 1 is removed; the `null`
 * in `noFiles` stands for a change that was not taken.
 */
const files = (...ids: number[]) => ({ errors: [], uploadDocumentTaskFiles: ids.map(file) })
const noFiles = { errors: [refusal], uploadDocumentTaskFiles: null }
const closed = { errors: [] }
const notClosed = { errors: [refusal] }

/**
 * The part about closing the task is left out when no second argument is given, as in an answer to
 * a request that did not ask for it.
 */
const answer = (bulkUpdateTasksUploadDocumentTaskFile: object, bulkResolveTasksTask?: object) => () =>
  of({
    data: {
      tasksMutations: {
        __typename: 'tasksMutations',
        bulkUpdateTasksUploadDocumentTaskFile: {
          __typename: 'Files',
          ...bulkUpdateTasksUploadDocumentTaskFile,
        },
        ...(bulkResolveTasksTask && {
          bulkResolveTasksTask: { __typename: 'Resolved', ...bulkResolveTasksTask },
        }),
      },
    },
  })
const lostLine = () => throwError(() => new TypeError('The line is lost'))

const Wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

const listing = (...ids: number[]) => ({
  tasks: {
    __typename: 'tasks' as const,
    uploadDocumentTaskFilesConnection: { __typename: 'Files', nodes: ids.map(file) },
  },
})

/** The task is open and has file 1. Whatever is asked after the change gets lost, unless the platform has `held` by then. */
async function send(change: object, getAnswer: () => Observable<object>, held?: object) {
  const variables = { taskId: TASK }
  const sent: string[] = []
  accessStore().reset([{ id: 1, current: true }])
  // The cache derives the key `TasksTask:7` from type name and id, the same key that is read at
  // the end. Writing `completedAt: null` also undoes what an earlier case has closed.
  graphqlClient.writeFragment({
    fragment: BaseTaskFragmentDoc,
    data: { __typename: 'TasksTask', id: TASK, name: 'Send a photo', dueOn: null, completedAt: null },
  })
  graphqlClient.writeQuery({
    query: GetDocumentTaskFilesDocument,
    variables,
    data: listing(1) as never,
  })
  // Since the refetches that follow a change fail, the cache can only show what the answer itself
  // brought, or what was seeded. A refetch that succeeded would hide a missing cache update.
  graphqlClient.setLink(
    new ApolloLink(({ operationName = '', variables: { done } }) => {
      // Noted before the request fails below, so a reopening counts as sent although it gets no
      // answer.
      if (operationName === 'ResolveTask') sent.push(done ? 'closed' : 'reopened')
      if (operationName === 'BulkUploadTaskDocument') return getAnswer()
      return operationName === 'GetDocumentTaskFiles' && held ? of({ data: held }) : lostLine()
    }),
  )
  const { result } = await renderHook(() => useBulkUploadTaskDocuments(), { wrapper: Wrapper })
  // `change` is spread last, so that a removal can replace `done: true` with its own `false`.
  await act(() => result.current.uploadDocuments({ ...variables, done: true, ...change } as never))

  // Both reads come from the cache alone and send nothing.
  const list = graphqlClient.readQuery({ query: GetDocumentTaskFilesDocument, variables })
  const task = graphqlClient.readFragment({ fragment: BaseTaskFragmentDoc, id: `TasksTask:${TASK}` })
  return {
    files: list?.tasks?.uploadDocumentTaskFilesConnection.nodes.map(({ id }) => id),
    isDone: Boolean(task?.completedAt),
    sent,
  }
}

/**
 * No file is needed here, because the scripted answer decides the outcome whatever is sent.
 */
const adding = { filesToAdd: [], shouldResolveTask: true }
const removing = { filesToRemove: [1], shouldResolveTask: false, done: false }

// Files and closing can be taken independently. Only when both are taken is the task shown as
// done; files taken without the closing stay listed under a failure toast, and a closing without
// files has to be taken back with one `reopened` request.
test.each([
  [
    'an upload was taken',
    adding,
    answer(files(1, 2), closed),
    UPLOADED,
    { files: [1, 2], isDone: true, sent: [] },
  ],
  [
    'an upload was taken, and its task not closed',
    adding,
    answer(files(1, 2), notClosed),
    FAILED,
    { files: [1, 2], isDone: false, sent: [] },
  ],
  [
    'an upload was refused, and its task closed',
    adding,
    answer(noFiles, closed),
    FAILED,
    { files: [1], isDone: false, sent: ['reopened'] },
  ],
  ['an upload was lost', adding, lostLine, FAILED, { files: [1], isDone: false, sent: [] }],
  [
    'a file was removed',
    removing,
    answer(files()),
    'Document removed',
    { files: [], isDone: false, sent: [] },
  ],
  ['a removal was refused', removing, answer(noFiles), FAILED, { files: [1], isDone: false, sent: [] }],
])(
  'when %s, people are told so, and file and task show it',
  async (_how, change, getAnswer, told, expected) => {
    expect(await send(change, getAnswer)).toEqual(expected)
    expect(screen.getByText(new RegExp(told))).toBeTruthy()
  },
)

// The number of ids also names the upload. With `[1, 2]` it is `2.png`, which the seeded list
// lacks and the platform now has, so it counts as uploaded. With `[1]` it is `1.png`, which file 1
// already bore before, so the match proves nothing.
test.each([
  ['is there', [1, 2], UPLOADED],
  ['is not there, though one of its name was before', [1], FAILED],
])('a file whose upload got no answer counts when it %s', async (_how, ids, told) => {
  const change = { filesToAdd: [{ uri: `file:///${ids.length}`, name: `${ids.length}.png` }] }
  const { files: shown } = await send({ ...change, shouldResolveTask: false }, lostLine, listing(...ids))
  expect(shown).toEqual(ids)
  expect(screen.getByText(new RegExp(told))).toBeTruthy()
})
