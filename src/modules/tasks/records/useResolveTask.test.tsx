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
const payload = (errors: object[]) => ({
  data: {
    tasksMutations: { __typename: 'tasksMutations', resolveTasksTask: { __typename: 'Payload', errors } },
  },
})
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }
const lostLine = () => throwError(() => new TypeError('The line is lost'))

const Wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

/** Every question that follows the change gets lost. */
async function resolve(answer: () => Observable<object>) {
  accessStore().reset([{ id: 1, current: true }])
  graphqlClient.writeFragment({ fragment: BaseTaskFragmentDoc, data: task })
  graphqlClient.setLink(
    new ApolloLink(({ operationName }) => (operationName === 'ResolveTask' ? answer() : lostLine())),
  )
  const { result } = await renderHook(() => useResolveTask('single_task'), { wrapper: Wrapper })
  let outcome: unknown
  await act(async () => {
    outcome = await result.current.resolveTask({ id: task.id, done: true }).catch(() => 'rejected')
  })
  expect(result.current.loading).toBe(false)
  const known = graphqlClient.readFragment({ fragment: BaseTaskFragmentDoc, id: 'TasksTask:7' })
  return { outcome, isDone: Boolean(known?.completedAt) }
}

test.each([
  ['taken', () => of(payload([])), { outcome: true, isDone: true }],
  ['refused inside the answer', () => of(payload([refusal])), { outcome: false, isDone: false }],
  ['refused as a whole', () => of({ errors: [{ message: 'No' }] }), { outcome: false, isDone: false }],
  ['lost', lostLine, { outcome: 'rejected', isDone: false }],
])(
  'a change that was %s shows as what it is, though nothing can be asked afterwards',
  async (_how, answer, expected) => {
    expect(await resolve(answer)).toEqual(expected)
  },
)
