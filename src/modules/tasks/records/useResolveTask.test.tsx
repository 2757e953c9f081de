/*
 * Drives `resolveTask` through a scripted link and compares its outcome with the completion that
 * the cache shows afterwards. Each case pairs an answer to the change with what the platform holds
 * when asked later, so that a refusal, a lost request and a lost answer can be told apart. The
 * shared client is seeded with the open task before every run.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { type Observable, of, throwError } from 'rxjs'

import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BaseTaskFragmentDoc } from '@/data/graphql/generated/fragments/BaseTask'
import { accessStore } from '@/data/stores/people'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { useResolveTask } from './useResolveTask'

const task = {
  __typename: 'TasksTask' as const,
  id: 7,
  name: 'Count the change',
  dueOn: null,
  completedAt: null,
}
/**
 * Errors in here belong to an answer that did arrive with data. A refusal as a whole has top-level
 * `errors` instead, and both must end in `false`.
 */
const payload = (errors: object[]) => ({
  data: {
    tasksMutations: { __typename: 'tasksMutations', resolveTasksTask: { __typename: 'Payload', errors } },
  },
})
/**
 * `node` is spread last, so its `completedAt` replaces the open one of `task`.
 */
const listing = (node: object) => ({
  data: {
    tasks: {
      __typename: 'tasks',
      tasksConnection: {
        __typename: 'Tasks',
        nodes: [{ ...task, type: 'single_task', content: null, _policies: null, ...node }],
      },
    },
  },
})
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }
const lostLine = () => throwError(() => new TypeError('The line is lost'))

const Wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

/** Every question that follows the change gets lost, but for the one whether it has arrived. */
async function resolve(answer: () => Observable<object>, held: object | null) {
  accessStore().reset([{ id: 1, current: true }])
  graphqlClient.writeFragment({ fragment: BaseTaskFragmentDoc, data: task })
  // With `held` set to `null` the detail question is lost as well, so in the first case the cache
  // can show the task as done only because the hook wrote that itself.
  graphqlClient.setLink(
    new ApolloLink(({ operationName }) => {
      if (operationName === 'ResolveTask') return answer()
      return operationName === 'GetTaskDetail' && held ? of(listing(held)) : lostLine()
    }),
  )
  const { result } = await renderHook(() => useResolveTask('single_task'), { wrapper: Wrapper })
  let outcome: unknown
  await act(async () => {
    // Turned into a word of its own, since a rejection means an unknown outcome while `false`
    // means a refusal.
    outcome = await result.current.resolveTask({ id: task.id, done: true }).catch(() => 'rejected')
  })
  // Holds after a rejection too: the hook resets it in `finally`.
  expect(result.current.loading).toBe(false)
  const known = graphqlClient.readFragment({ fragment: BaseTaskFragmentDoc, id: 'TasksTask:7' })
  return { outcome, isDone: Boolean(known?.completedAt) }
}

const open = { completedAt: null }
const done = { completedAt: '2026-03-02T10:00:00Z' }

// In the last two cases the change gets the same network error and only `held` differs. An open
// task does not match `done: true`, so the call rejects; a completed one does, so it resolves to
// `true` as if the answer had come.
test.each<[string, () => Observable<object>, object | null, object]>([
  ['taken', () => of(payload([])), null, { outcome: true, isDone: true }],
  ['refused inside the answer', () => of(payload([refusal])), null, { outcome: false, isDone: false }],
  ['refused as a whole', () => of({ errors: [{ message: 'No' }] }), null, { outcome: false, isDone: false }],
  ['lost', lostLine, open, { outcome: 'rejected', isDone: false }],
  ['taken, and only its answer lost', lostLine, done, { outcome: true, isDone: true }],
])('a change that was %s shows as what it is', async (_how, answer, held, expected) => {
  expect(await resolve(answer, held)).toEqual(expected)
})
