/*
 * Runs the pure functions of the thread through pages that come late, come short or no longer fit
 * what is known. The checks look at the ids, the total and the cursor together, because the cursor
 * decides whether older comments can still be asked for.
 */
import { emptyThread, type Thread, withLatest, withOwn, withPage } from './thread'

const comment = (id: number) => ({
  __typename: 'CommentsComment' as const,
  id,
  author: null,
  content: `${id}`,
  createdAt: '2026-03-02T10:00:00Z',
})
/**
 * Ids are given oldest first, as the start cursor is named after the first: `page([3, 4, 5], 5)`
 * begins at 'before 3'. The thread turns them round.
 */
const page = (ids: number[], totalCount: number) => ({
  nodes: ids.map(comment),
  pageInfo: { startCursor: `before ${ids[0]}` },
  totalCount,
})
const idsOf = ({ comments }: Thread) => comments.map(({ id }) => id)

// Two of one's own raise the total from 5 to 7 and leave the cursor alone. The second page then
// makes seven of seven, which ends the paging.
test('the oldest of five comments can be reached, however much somebody adds', () => {
  let thread = withPage(emptyThread, page([3, 4, 5], 5))
  expect(thread).toMatchObject({ total: 5, cursor: 'before 3' })
  thread = withOwn(withOwn(thread, comment(6)), comment(7))
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[7, 6, 5, 4, 3], 7, 'before 3'])
  thread = withPage(thread, page([1, 2], 7))
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[7, 6, 5, 4, 3, 2, 1], 7, undefined])
})

// After both pages four of five are known, so the cursor stays even though each page was short. An
// empty page ends it, whatever the total says.
test('a short page is the last one only if it holds the rest', () => {
  let thread = withPage(emptyThread, page([4, 5], 5))
  expect(thread.cursor).toBe('before 4')
  thread = withPage(thread, page([2, 3], 5))
  thread = withLatest(thread, page([4, 5], 5), thread.comments)
  expect([idsOf(thread), thread.cursor]).toEqual([[5, 4, 3, 2], 'before 2'])
  expect(withPage(thread, page([], 5)).cursor).toBeUndefined()
})

test.each([
  ['with it', page([1, 2, 3], 3)],
  ['without it', page([1, 2], 2)],
])('a comment that was sent before the first answer came counts once in an answer %s', (_case, answer) => {
  // The own comment is there before anything has loaded. With it in the answer, three nodes make a
  // total of 3; without it, the answer's 2 and the uncounted one make 3 as well.
  const thread = withPage(withOwn(emptyThread, comment(3)), answer)
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[3, 2, 1], 3, undefined])
})

test.each([
  ['two were added', page([5, 6, 7], 7), [7, 6, 5, 4, 3, 2], 7, 'before 2'],
  ['one was deleted', page([2, 3, 5], 4), [5, 3, 2], 4, 'before 2'],
  ['so many were added that others lie between', page([8, 9, 10], 10), [10, 9, 8], 10, 'before 8'],
  ['only one is left', page([5], 1), [5], 1, undefined],
  ['the newest was deleted', page([2, 3, 4], 4), [4, 3, 2], 4, 'before 2'],
  ['all were deleted', page([], 0), [], 0, undefined],
])('when %s meanwhile, the oldest can still be reached', (_case, answer, ids, total, cursor) => {
  // Comments 5, 4, 3 and 2 are known, of five in all. An answer that shares an id with them keeps
  // 'before 2'; 8, 9 and 10 share none, so the thread starts over at 'before 8'. A deleted 4 falls
  // between the ids of 2, 3 and 5, is neither older nor one's own, and so goes.
  const known = withPage(withPage(emptyThread, page([3, 4, 5], 5)), page([2], 5))
  const thread = withLatest({ ...known, cursor: 'before 2' }, answer, known.comments)
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([ids, total, cursor])
})

test('what was sent since the newest page was asked for stays, and counts', () => {
  const known = withPage(emptyThread, page([3, 4, 5], 5))
  // Comment 6 is above the newest id of the page and missing from `known`, so it counts as sent
  // meanwhile: 5 and 1 make 6.
  const thread = withLatest(withOwn(known, comment(6)), page([3, 4, 5], 5), known.comments)
  expect([idsOf(thread), thread.total, thread.cursor]).toEqual([[6, 5, 4, 3], 6, 'before 3'])
})
