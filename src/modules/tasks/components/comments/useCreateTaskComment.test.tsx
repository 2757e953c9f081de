import { ApolloLink } from '@apollo/client'
import { act, renderHook } from '@testing-library/react-native'
import { type Observable, of, throwError } from 'rxjs'

import { log } from '@/core/analytics'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'

import { taskCommentDrafts } from './taskCommentDrafts'
import { useCreateTaskComment } from './useCreateTaskComment'

jest.mock('@/data/context', () => ({
  ...jest.requireActual('@/data/context'),
  getCurrentCompanyId: () => 2,
  useCurrentAccessId: () => 1,
}))
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

const TASK = 7
const WORDS = ' On Tuesday '
const comment = {
  __typename: 'CommentsComment',
  id: 5,
  author: null,
  content: WORDS,
  createdAt: '2026-03-02T10:00:00Z',
}
const answer = (errors: object[], nodes: object[]) => () =>
  of({
    data: {
      tasksMutations: {
        __typename: 'tasksMutations',
        createCommentTasksTask: {
          __typename: 'Payload',
          errors,
          task: { __typename: 'TasksTask', id: TASK, commentsConnection: { __typename: 'Comments', nodes } },
        },
      },
    },
  })
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }

test.each<[string, () => Observable<object>, boolean]>([
  ['taken', answer([], [comment]), true],
  ['refused inside the answer, which brings an older one', answer([refusal], [comment]), false],
  ['refused as a whole', () => of({ errors: [{ message: 'No' }] }), false],
  ['lost', () => throwError(() => new TypeError('The line is lost')), false],
])(
  'when a comment was %s, its words leave the field only if the platform has them',
  async (_how, reply, isSent) => {
    jest.mocked(log).mockClear()
    taskCommentDrafts().reset()
    taskCommentDrafts().set(TASK, WORDS)
    let sent: unknown
    graphqlClient.setLink(
      new ApolloLink(({ variables }) => {
        sent = variables.content
        return reply()
      }),
    )
    const onCreate = jest.fn()
    const { result } = await renderHook(() => useCreateTaskComment(TASK), { wrapper: GraphQLProvider })
    await act(async () => expect(await result.current.addComment(onCreate)).toBe(isSent))

    expect(sent).toBe(WORDS)
    expect(taskCommentDrafts().get(TASK)).toBe(isSent ? '' : WORDS)
    expect(onCreate).toHaveBeenCalledTimes(isSent ? 1 : 0)
    expect(log).toHaveBeenCalledTimes(isSent ? 1 : 0)
  },
)
