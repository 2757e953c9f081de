import { emptyThread, type Thread, withOwn, withPage } from './thread'

const comment = (id: number) => ({
  __typename: 'CommentsComment' as const,
  id,
  author: null,
  content: `${id}`,
  createdAt: '2026-03-02T10:00:00Z',
})
const page = (ids: number[], totalCount: number) => ({
  nodes: ids.map(comment),
  pageInfo: { startCursor: `before ${ids[0]}` },
  totalCount,
})
const idsOf = ({ comments }: Thread) => comments.map(({ id }) => id)

test('the oldest of five comments can be reached, however much somebody adds', () => {
  let thread = withPage(emptyThread, page([3, 4, 5], 5))
  expect(thread).toMatchObject({ total: 5, cursor: 'before 3' })
  thread = withOwn(withOwn(thread, comment(6)), comment(7))
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[7, 6, 5, 4, 3], 7, 'before 3'])
  thread = withPage(thread, page([1, 2], 7))
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[7, 6, 5, 4, 3, 2, 1], 7, undefined])
})

test.each([
  ['with it', page([1, 2, 3], 3)],
  ['without it', page([1, 2], 2)],
])('a comment that was sent before the first answer came counts once in an answer %s', (_case, answer) => {
  const thread = withPage(withOwn(emptyThread, comment(3)), answer)
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[3, 2, 1], 3, undefined])
})
