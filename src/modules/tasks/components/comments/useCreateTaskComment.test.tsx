/*
 * Sends a comment through the hook over a faked link and checks what becomes of the draft. Its
 * words may leave only once the platform is known to have them, be it by its answer or, if that
 * was lost, by a look at the task's comments. Otherwise they stay in the field, to be sent again.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook } from '@testing-library/react-native'
import { type Observable, of, throwError } from 'rxjs'

import { log } from '@/core/analytics'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'

import { taskCommentDrafts } from './taskCommentDrafts'
import { useCreateTaskComment } from './useCreateTaskComment'

// The access id 1 is the author for whom a lost comment is looked up, so comments by author 2
// never match.
jest.mock('@/data/context', () => ({
  ...jest.requireActual('@/data/context'),
  getCurrentCompanyId: () => 2,
  useCurrentAccessId: () => 1,
}))
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

let lastTask = 7
/**
 * The outer spaces and the bare ampersand differ on purpose from the `Rye &amp; salt` that comes
 * back: the comparison has to see the same words in both.
 */
const WORDS = ' Rye & salt '
/** As the platform tells it to a phone whose clock is ahead. */
const JUST_NOW = new Date(Date.now() - 180_000).toISOString()
const commentBy = (authorId: number, id: number) => ({
  __typename: 'CommentsComment' as const,
  id,
  author: { __typename: 'ApiCoreAccess' as const, id: authorId, avatar: null, fullName: 'Elías Romero' },
  content: 'Rye &amp; salt',
  createdAt: JUST_NOW,
})
/**
 * Same author and same words; only the id tells them apart. 5 is above the newest known id, 4, and
 * so counts as new.
 */
const known = commentBy(1, 4)
const created = commentBy(1, 5)

const taskWith = (nodes: object[]) => ({
  __typename: 'TasksTask',
  id: lastTask,
  commentsConnection: {
    __typename: 'Comments',
    nodes,
    pageInfo: { __typename: 'PageInfo', endCursor: null, hasNextPage: false, startCursor: null },
    totalCount: nodes.length,
  },
})
/**
 * A refusal can come inside an answer that succeeds as a request, and with a comment in it. The
 * errors have to be heeded before that node is taken for the new one.
 */
const answer = (errors: object[], nodes: object[]) => () =>
  of({
    data: {
      tasksMutations: {
        __typename: 'tasksMutations',
        createCommentTasksTask: { __typename: 'Payload', errors, task: taskWith(nodes) },
      },
    },
  })
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }
const lost = () => throwError(() => new TypeError('The line is lost'))

// The last two rows both lose the answer and differ in what the task holds. In the first, 3 and 4
// aren't above the known 4, and 5 is by somebody else, so nothing is found; in the second, 5 is by
// author 1 and is taken for the lost comment.
test.each<[string, () => Observable<object>, object[], boolean]>([
  ['taken', answer([], [created]), [], true],
  ['refused inside the answer, which brings an older one', answer([refusal], [known]), [], false],
  ['refused as a whole', () => of({ errors: [{ message: 'No' }] }), [], false],
  [
    'lost, while the same was said before, longer ago than is listed, and by somebody else',
    lost,
    [commentBy(1, 3), known, commentBy(2, 5)],
    false,
  ],
  ['taken, and only its answer lost', lost, [known, created], true],
])(
  'when a comment was %s, its words leave the field only if the platform has them',
  async (_how, reply, held, isSent) => {
    jest.mocked(log).mockClear()
    const task = ++lastTask // each forgets what was lost on the one before
    taskCommentDrafts().reset()
    taskCommentDrafts().set(task, WORDS)
    const sent: unknown[] = []
    // Stands in for the platform: a query for the comments gets `held`, and whatever else is asked
    // counts as sending and gets the reply of the row.
    graphqlClient.setLink(
      new ApolloLink(({ operationName, variables }) => {
        if (operationName === 'TaskComments')
          return of({ data: { tasks: { __typename: 'tasks', task: taskWith(held) } } })
        sent.push(variables.content)
        return reply()
      }),
    )
    const onCreate = jest.fn()
    const { result } = await renderHook(() => useCreateTaskComment(task, [known]), {
      wrapper: GraphQLProvider,
    })
    // A rejection and a `false` both mean that the comment wasn't taken, so they are made one
    // here.
    const isTaken = () => result.current.addComment(onCreate).catch(() => false)
    await act(async () => expect(await isTaken()).toBe(isSent))

    // One entry shows that a lost answer leads to a look at the list and not to a second comment.
    // The words go out as typed, spaces included.
    expect(sent).toEqual([WORDS])
    expect(taskCommentDrafts().get(task)).toBe(isSent ? '' : WORDS)
    // The caller gets the comment with the platform's id, also where it had to be found in the
    // list.
    expect(onCreate.mock.calls).toEqual(isSent ? [[expect.objectContaining({ id: created.id })]] : [])
    expect(log).toHaveBeenCalledTimes(isSent ? 1 : 0)
  },
)
